#include "world/visitors/BoostUkonCustomIkkuna.h"

#include "core/DataControl.h"
#include "economy/UpgradeControl.h"
#include "engine/data/Define.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "foundation/texts/FormatExtensions.h"
#include "foundation/texts/Texts.h"
#include "shop/ads/AdData.h"
#include "shop/ads/AdManager.h"
#include "world/visitors/BoostUkko.h"

DEFINE_COMPONENT(BoostUkonCustomIkkuna)

void BoostUkonCustomIkkuna::InitTiedot(BoostUkko& targetUkko, BoostTyyppi newTyyppi) {
    ukko = &targetUkko;
    tyyppi = newTyyppi;
    AdManager::SetRewardOwner(AdType::boostboy, {this, &BoostUkonCustomIkkuna::OnVideomainosKatsottuOnnistuneesti});
    const BoostTyyppiData& boost = *DataControl::AdData().boostGuyData->Boost(tyyppi);
    tyyppikuva->SetSprite(boost.kuva);
    kerrointeksti->SetText("x" + FormatWithDecimalPlaces(boost.etukerroin, 1, true));
    rewardteksti->SetText(ReplaceWith(boost.rewardteksti, FormatTime(boost.kesto)));
}

void BoostUkonCustomIkkuna::OnKatsoVideoPainettu() {
    AdManager::WatchAdOrExplain(AdType::boostboy, std::string(EnumName(tyyppi)));
}

void BoostUkonCustomIkkuna::OnVideomainosKatsottuOnnistuneesti() {
    UpgradeControl::Instance()->AloitaBoost(tyyppi);
    if (ukko) ukko->OnTarjousVastattu(true);
    RemoveWindow();
}

void BoostUkonCustomIkkuna::OnRemoved() {
    if (ukko) ukko->OnTarjousVastattu(false);
}
