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
    // Shows how many there are of each.
    void PaivitaUI();

private:
    COMPONENT(RajahdeUI, Component)
};
