#pragma once

#include <vector>

#include "engine/objects/Component.h"

class Animaatio;

// The player's office, as it stands on the planet's map. The first tap brings it near, the next one leads home to the
// street. It is what the player sees first of a planet.
class ToimistoKarttaObj : public Component {
public:
    void OnObjPainettu();

    void OnStart() override;

private:
    void OnObjValittu();
    void ResetAnimaatiot();

    std::vector<Ref<Animaatio>> valittuAnimaatiot;  // when the player looks at it,
    float valittuAnimaatioResetTime = 2;            // for so many seconds
    FIELDS(valittuAnimaatiot, valittuAnimaatioResetTime)
    METHODS(OnObjPainettu)
    COMPONENT(ToimistoKarttaObj, Component)
};
