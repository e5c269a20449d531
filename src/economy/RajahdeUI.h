#pragma once

#include "foundation/OnlyInScene.h"

// The explosives beside the ore, on a panel that slides in.
class RajahdeUI : public OnlyInScene<RajahdeUI> {
public:
    // Shows or hides all of it.
    void AvaaPaaobjekti(bool avataan);
    void AvaaUI(bool avataan);
    bool UILiukuvaAuki() const;
    // An explosive would help.
    void AsetaHalytysobjektit(bool paalle);

private:
    COMPONENT(RajahdeUI, Component)
};
