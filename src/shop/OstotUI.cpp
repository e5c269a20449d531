#include "shop/OstotUI.h"

#include "engine/data/Define.h"
#include "foundation/Unbuilt.h"

DEFINE_COMPONENT(OstotUI)

void OstotUI::AsetaContentOfferkohtaan() {
    UNBUILT;
}

void OstotUI::AsetaContentTimanttikohtaan() {
    UNBUILT;
}

void OstotUI::AsetaContentTimeWarpKohtaan() {
    UNBUILT;
}

void OstotUI::AsetaContentStarPowerKohtaan() {
    UNBUILT;
}

void OstotUI::AsetaContentChestskohtaan(float) {
    UNBUILT;
}

bool OstotUI::AloitaostoKasittelyLootbox(const OstoLootbox&) {
    UNBUILT;
    return false;
}
