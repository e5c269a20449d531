#pragma once

#include <string>

#include "engine/objects/Component.h"

// A badge on the button of something new. It stays until the player has tapped that button once, and never comes back.
class UusijuttuIlmoitus : public Component {
public:
    // The player has seen it. Whoever opens the same thing in another way may call this, too.
    void OnUusijuttuPainettu();
    void Poista();

    void OnStart() override;

private:
    std::string GetKey() const { return "UusijuttuIlmoitus_" + key; }

    std::string key;                        // badges with the same one are about the same thing
    bool kiellaTuhoutuminenAlussa = false;  // it comes back at each start of the game all the same

    FIELDS(key, kiellaTuhoutuminenAlussa)
    METHODS(OnUusijuttuPainettu)
    COMPONENT(UusijuttuIlmoitus, Component)
};
