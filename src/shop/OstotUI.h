#pragma once

#include "foundation/OnlyInScene.h"

// The shop's window.
class OstotUI : public OnlyInScene<OstotUI> {
public:
    // Scroll it to one of its sections.
    void AsetaContentOfferkohtaan();
    void AsetaContentTimanttikohtaan();
    void AsetaContentTimeWarpKohtaan();
    void AsetaContentStarPowerKohtaan();
    void AsetaContentChestskohtaan(float offset);

private:
    COMPONENT(OstotUI, Component)
};
