#include "shop/OstoUIObjDiamonds.h"

#include "engine/data/Define.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "foundation/texts/FormatExtensions.h"
#include "shop/Osto.h"
#include "shop/OstotController.h"
#include "shop/analytics/Analytics.h"
#include "ui/PriceButton.h"

DEFINE_COMPONENT(OstoUIObjDiamonds)

void OstoUIObjDiamonds::Init(const OstoOikeaTimantti& newPack) {
    pack = &newPack;
    OstoUIObjOikeaOsto::Init(newPack);
    kuva->SetSprite(pack->kuva);
    PaivitaMaara();
    OstotController::OnInAppPurchase->Add(this, [this](const OstoOikea&) { PaivitaMaara(); });
    Analytics::OnRemoteConfigsUpdated->Add(this, &OstoUIObjDiamonds::PaivitaMaara);
}

void OstoUIObjDiamonds::PaivitaMaara() {
    const BigDouble& diamonds = pack->rewards.at(0).maara;
    maara->SetText(pack->DoubleDiamonds()
                       ? "<size=70%><s color=#24F668>" + Format(diamonds) + "</s></size>  " + Format(diamonds * 2)
                       : Format(diamonds));
}
