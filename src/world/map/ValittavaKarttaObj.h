#pragma once

#include <vector>

#include "engine/objects/Component.h"

class Animaatio;

// The base of what the player can choose on the planet's map. It moves for a moment, so that he sees what he has
// tapped.
class ValittavaKarttaObj : public Component {
protected:
    void OnObjValittu();

private:
    void ResetAnimations();

    std::vector<Ref<Animaatio>> valittuAnimaatiot;  // run then,
    float valittuAnimaatioResetTime = 2;            // for so many seconds
    FIELDS(valittuAnimaatiot, valittuAnimaatioResetTime)
    COMPONENT(ValittavaKarttaObj, Component)
};
