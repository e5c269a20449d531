#include "office/looks/SkinKauppaUI.h"

#include "core/DataControl.h"
#include "core/inventory/Inventory.h"
#include "economy/UpgradeControl.h"
#include "engine/data/Define.h"
#include "foundation/texts/FormatExtensions.h"
#include "foundation/texts/Texts.h"
#include "mine/Kaivos.h"
#include "mine/MineValues.h"
#include "mine/data/MineShopData.h"
#include "office/Toimisto.h"
#include "office/looks/LooksNews.h"
#include "office/looks/LooksSave.h"
#include "progression/cards/CardsData.h"

DEFINE_COMPONENT(SkinKauppaUI)

namespace {

const AutominerinHahmoSetup& MinerAt(int category) {
    return DataControl::MineShopData().autominerhahmot.at(category);
}

const AutominerSkin& SkinAt(int category, int look) {
    return MinerAt(category).skins.at(look);
}

// What he wears from the first day on is nobody's choice yet.
bool IsChosen(AutominerName miner, const AutominerSkin& skin) {
    const auto& choices = LooksSave()->skinsValinnat;
    auto choice = choices.find(miner);
    return choice != choices.end() && choice->second == skin.ID;
}

std::string Percent(float share) {
    return FormatPercentage(share, 0) + "%";
}

}  // namespace

int SkinKauppaUI::CategoryCount() const {
    return static_cast<int>(DataControl::MineShopData().autominerhahmot.size());
}

LooksCategory SkinKauppaUI::GetCategory(int category) const {
    const AutominerinHahmoSetup& miner = MinerAt(category);
    LooksCategory result{.nimi = miner.displayNimi, .isNew = LooksNews::IsNew(miner.autominer)};
    if (const Card* card = DataControl::CardsData().GetLinkedMinerCard(miner.autominer)) result.kuva = card->data.icon;
    if (!miner.IsUnlocked()) {
        result.lock = ReplaceWith(Localization::FromKey("unlock tier task"), miner.UnlockTier());
    }
    return result;
}

void SkinKauppaUI::MarkSeen(int category) {
    LooksNews::MarkSeen(MinerAt(category).autominer);
}

int SkinKauppaUI::LookCount(int category) const {
    return static_cast<int>(MinerAt(category).skins.size());
}

int SkinKauppaUI::ChosenLook(int category) const {
    const AutominerinHahmoSetup& miner = MinerAt(category);
    auto chosen = std::ranges::find(miner.skins, miner.ValittuSkin().ID, &AutominerSkin::ID);
    return static_cast<int>(chosen - miner.skins.begin());
}

Look SkinKauppaUI::GetLook(int category, int look) const {
    const AutominerinHahmoSetup& miner = MinerAt(category);
    const AutominerSkin& skin = SkinAt(category, look);
    Look result{.nimi = skin.nimi,
                .description = miner.description,
                .kuva = skin.kauppaKuva,
                .scale = 1 + skin.kuvaScaleOffset,
                .rarity = skin.rarity,
                .hinta = skin.hinta,
                .owned = DataControl::Inventory().OmistetaanSkin(skin.ID),
                .chosen = IsChosen(miner.autominer, skin)};
    if (look > 0) result.description = Localization::FromKey("damage bonus") + " " + Percent(skin.damagelisa);
    const float best = miner.ParasOmistettuSkin().damagelisa;
    if (skin.damagelisa < best) {
        result.note = ReplaceWith(Localization::FromKey("skin bonus extra"), Percent(best));
    }
    return result;
}

void SkinKauppaUI::Add(int category, int look) {
    DataControl::Inventory().AddAutominerSkin(SkinAt(category, look).ID);
    MineValues& values = *DataControl::Kaivos().mineValues;
    values.UpdateSkinDamageMultipliers();
    values.CalculateTotalMinerDamage();
    UpgradeControl::Instance()->InvokeCPSChangeEvent();
}

void SkinKauppaUI::Choose(int category, int look) {
    DataControl::Inventory().ValitseSkin(MinerAt(category).autominer, SkinAt(category, look).ID);
}

bool SkinKauppaUI::CanPreview(int category) const {
    return MinerAt(category).IsAnyMinerUpgradeBought();
}

void SkinKauppaUI::Preview(int category, int look) {
    Toimisto::Instance()->AsetaSkinsPreviewCam(true, SkinAt(category, look));
}
