#include "progression/brains/BrainsUpgradeButton.h"

#include "core/DataControl.h"
#include "core/inventory/Inventory.h"
#include "engine/data/Define.h"
#include "engine/ui/Image.h"
#include "engine/ui/LayoutElement.h"
#include "engine/ui/Text.h"
#include "foundation/texts/FormatExtensions.h"
#include "foundation/texts/Texts.h"
#include "progression/brains/BrainsKauppaUI.h"
#include "progression/brains/BrainsUpgradeData.h"
#include "sound/MusicManager.h"
#include "ui/FittedPicture.h"
#include "ui/PriceButton.h"
#include "world/industries/KarttaObjAliakset.h"

DEFINE_COMPONENT(BrainsUpgradeButton)

namespace {

constexpr const char* BENEFIT_COLOR = "FFF3DC";
constexpr float CLAIMED_NAME_WIDTH = 500, CLAIMED_PICTURE = 0.85f;

std::string NameOf(const BrainsUpgradeData& data) {
    if (data.tyyppi != BrainsUpgradeTyyppi::liekkikerroinKarttaupgradeen) return data.nimi.Value();
    const auto [industry, generation] = data.karttatiedot;
    const KarttaObjAliasTyyppi& looks = KarttaObjAliakset::Instance().HaeKategoria(static_cast<int>(industry));
    return ReplaceWith(data.nimi.Value(), looks.HaeAlias(generation - 1).nimi.Value());
}

std::string DescriptionOf(const BrainsUpgradeData& data) {
    const std::string benefit = Format(data.benefit, data.muotoilu, {}, data.lisaaPrefix);
    return ReplaceWith(data.description.Value(), FormatWithColorcode(benefit, BENEFIT_COLOR));
}

}  // namespace

void BrainsUpgradeButton::Init(const BrainsUpgradeData& newData, BrainsKauppaUI& page) {
    data = &newData;
    UI = &page;
    upgradeName->SetText(NameOf(*data));
    description->SetText(DescriptionOf(*data));
    ShowFittedPicture(*image, data->kuva);
    upgradeButton->onClick.Add(this, &BrainsUpgradeButton::ClaimUpgrade);
    DataControl::Inventory().OnGalaxyBrainsMuuttunut.Add(this, &BrainsUpgradeButton::Refresh);
    Refresh();
}

BrainsUpgradeButton::UpgradeState BrainsUpgradeButton::State() const {
    if (data->IsClaimed()) return UpgradeState::claimed;
    return data->CanAfford() ? UpgradeState::canClaim : UpgradeState::cantAfford;
}

void BrainsUpgradeButton::Refresh() {
    const UpgradeState state = State();
    price->SetText("<sprite=4>" + Format(data->brainsNeeded));
    claimedObj->SetActive(state == UpgradeState::claimed);
    upgradeButton->AskNothing(state == UpgradeState::canClaim ? Localization::FromKey("claim") : "<sprite=10>");
    upgradeButton->SetReady(state == UpgradeState::canClaim);
    if (state == UpgradeState::claimed) ShrinkAsClaimed();
}

void BrainsUpgradeButton::ShrinkAsClaimed() {
    upgradeButton->Object().SetActive(false);
    layoutElement->SetHeight(claimedLayoutHeight);
    image->Object().SetScale(CLAIMED_PICTURE);
    RectTransform name = upgradeName->Object().CopyRect();
    name.size.x = CLAIMED_NAME_WIDTH;
    upgradeName->Object().SetRect(name);
}

void BrainsUpgradeButton::ClaimUpgrade() {
    if (State() != UpgradeState::canClaim) return;
    DataControl::Inventory().AddGalaxyBrainsUpgrade(*data);
    Refresh();
    UI->OnUpgradeClaimed(*this);
    MusicManager::PlaySoundNow("Galaxybrain_osto");
}
