#pragma once

#include "engine/objects/Component.h"

class Image;
class ToimistoKerros;

// The button of a floor in the office's window. Its mark tells from afar whether the room is free, at work or done.
class KerrosNappiUI : public Component {
public:
    void Paivita(const Ref<ToimistoKerros>& floor, const Ref<ToimistoKerros>& avattuKerros);

private:
    void OnPainettu();

    Ref<GameObject> vapaaObj, kaynnissaObj, lunastettavissaObj;
    Ref<GameObject> avattuObj;  // it is the one that is looked at
    FIELDS(vapaaObj, kaynnissaObj, lunastettavissaObj, avattuObj)

    Ref<ToimistoKerros> kerros;
    METHODS(OnPainettu)
    COMPONENT(KerrosNappiUI, Component)
};
