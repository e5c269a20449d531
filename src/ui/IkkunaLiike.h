#pragma once

#include "engine/objects/Component.h"

class Animaatio;
class FadeAnimaatio;

// How a window comes and goes. It stands on the window's main object, which has a CanvasGroup. A window that leaves is
// closed already for all others, and can't be tapped any more.
class IkkunaLiike : public Component {
public:
    // These work for objects without the component too; they come and go at once.
    static void Nayta(GameObject& ikkuna, bool nayta);
    static void PoistaJaTuhoa(GameObject& ikkuna);

private:
    void Tule();
    void Poistu(bool tuhoa);

    Ref<Animaatio> kokoAnim;  // of its panel, which swells a little
    Ref<FadeAnimaatio> mustaaAnim;

    FIELDS(kokoAnim, mustaaAnim)
    COMPONENT(IkkunaLiike, Component)
};
