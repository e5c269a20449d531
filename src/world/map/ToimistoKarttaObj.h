#pragma once

#include "world/map/ValittavaKarttaObj.h"

// The player's office, as it stands on the planet's map. The first tap brings it near, the next one leads home to the
// street. It is what the player sees first of a planet.
class ToimistoKarttaObj : public ValittavaKarttaObj {
public:
    void OnObjPainettu();

    void OnStart() override;

private:
    METHODS(OnObjPainettu)
    COMPONENT(ToimistoKarttaObj, ValittavaKarttaObj)
};
