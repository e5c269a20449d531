#pragma once

#include "foundation/OnlyInScene.h"

struct OstoLootbox;

// The shop's window.
class OstotUI : public OnlyInScene<OstotUI> {
public:
    // Scroll it to one of its sections.
    void AsetaContentOfferkohtaan();
    void AsetaContentTimanttikohtaan();
    void AsetaContentTimeWarpKohtaan();
    void AsetaContentStarPowerKohtaan();
    void AsetaContentChestskohtaan(float offset);

    // Whether the player has paid, and has it.
    static bool AloitaostoKasittelyLootbox(const OstoLootbox& osto);

private:
    COMPONENT(OstotUI, Component)
};
