#include "shop/OstoUIObj.h"

#include "engine/data/Define.h"
#include "engine/ui/Text.h"
#include "shop/Osto.h"
#include "shop/OstotController.h"
#include "ui/PriceButton.h"

DEFINE_COMPONENT(OstoUIObj)
DEFINE_COMPONENT(OstoUIObjOikeaOsto)
DEFINE_COMPONENT(OstoUIObjPeliosto)

void OstoUIObj::Init(const Osto& osto) {
    if (nimi) nimi->SetText(osto.Name());
    ostoNappi->onClick.Add(this, &OstoUIObj::OnOstoPainettu);
}

void OstoUIObjOikeaOsto::Init(const OstoOikea& newOsto) {
    osto = &newOsto;
    OstoUIObj::Init(newOsto);
    AsetaHinta();
    OstotController::OnPricesFetched->Add(this, &OstoUIObjOikeaOsto::AsetaHinta);
}

void OstoUIObjOikeaOsto::AsetaHinta() {
    ostoNappi->AskMoney(OstotController::PriceText(*osto));
}

void OstoUIObjOikeaOsto::OnOstoPainettu() {
    OstotController::Purchase(osto->sku);
}

void OstoUIObjPeliosto::Init(const OstoPeli& osto) {
    OstoUIObj::Init(osto);
    ostoNappi->AskDiamonds(osto.purchasePrice.maara);
}
