#pragma once

#include "engine/objects/Component.h"

class Button;
class Image;
class Text;
struct Rajahde;

// One kind of explosives that the player has, with how many are left: a tap throws one at the ore.
class RajahdeUIObj : public Component {
public:
    void Init(const Rajahde& explosive);
    // Hidden when there is none left, and dim while one waits for the ore.
    void Paivita(int count, bool waitsForOre);

private:
    void Use();

    Ref<Text> maara;
    Ref<Image> kuva;
    Ref<Button> kaytaNappi;
    FIELDS(maara, kuva, kaytaNappi)

    const Rajahde* rajahde = nullptr;  // of the mine's data
    COMPONENT(RajahdeUIObj, Component)
};
