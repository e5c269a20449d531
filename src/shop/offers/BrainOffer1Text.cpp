#include "shop/offers/BrainOffer1Text.h"

#include <algorithm>

#include "core/DataControl.h"
#include "core/inventory/Inventory.h"
#include "economy/UpgradeControl.h"
#include "engine/data/Define.h"
#include "engine/ui/Text.h"
#include "foundation/texts/FormatExtensions.h"
#include "foundation/texts/Localization.h"
#include "foundation/texts/Texts.h"
#include "shop/ShopData.h"

DEFINE_COMPONENT(BrainOffer1Text)

void BrainOffer1Text::OnStart() {
    const OstoOikeaOffer* offer = ShopData::HaeOikeaOffer("brain_offer_1");
    if (!offer) return;
    auto brains = std::ranges::find(offer->rewards, RewardType::galaxyBrain, &RewardHolder::tyyppi);
    if (brains != offer->rewards.end()) brainsAmount = brains->maara;
    DataControl::Inventory().OnGalaxyBrainsMuuttunut.Add(this, &BrainOffer1Text::RefreshProfitBoostText);
    RefreshProfitBoostText();
}

void BrainOffer1Text::RefreshProfitBoostText() {
    const UpgradeControl& upgrades = *UpgradeControl::Instance();
    const bool areFirst = DataControl::Inventory().GalaxyBrains() <= 0;
    const std::string profit =
        areFirst ? "X" + Format(upgrades.BrainsKerroinBraineilla(brainsAmount), FormatType::DecimalPlaces1)
                 : upgrades.ProfitOfBrains(brainsAmount);
    offerProfitBoostText->SetText(ReplaceWith(Localization::FromKey("galaxy brain offer 1 contains"), profit));
}
