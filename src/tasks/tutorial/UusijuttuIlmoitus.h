#pragma once

#include <string>

#include "engine/objects/Component.h"

enum class WindowType : int;

// A badge on the button of something new. It stays until the player has tapped that button once, and never comes back.
class UusijuttuIlmoitus : public Component {
public:
    // The player has seen it. Whoever opens the same thing in another way may call this, too.
    void OnUusijuttuPainettu();
    void Poista();
    // Whether he looks at it now, by whichever way he came there.
    bool IsOpen() const;

    void OnStart() override;

private:
    std::string GetKey() const { return "UusijuttuIlmoitus_" + key; }

    std::string key;                        // badges with the same one are about the same thing
    WindowType ikkuna{};                    // where that is, if it is a window
    bool kiellaTuhoutuminenAlussa = false;  // it comes back at each start of the game all the same

    FIELDS(key, ikkuna, kiellaTuhoutuminenAlussa)
    METHODS(OnUusijuttuPainettu)
    COMPONENT(UusijuttuIlmoitus, Component)
};
