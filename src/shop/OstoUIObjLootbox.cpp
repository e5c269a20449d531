#include "shop/OstoUIObjLootbox.h"

#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "core/RarityAliakset.h"
#include "engine/app/Log.h"
#include "engine/data/Define.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "foundation/texts/FormatExtensions.h"
#include "foundation/texts/Localization.h"
#include "foundation/texts/Texts.h"
#include "progression/chests/ChestPreviewUI.h"
#include "progression/chests/ChestRandomReward.h"
#include "progression/chests/ChestsData.h"
#include "shop/KauppaYleiset.h"
#include "shop/Osto.h"
#include "ui/PriceButton.h"
#include "ui/UIControl.h"

DEFINE_COMPONENT(OstoUIObjLootbox)

namespace {

ChestType TypeOf(const OstoLootbox& osto) {
    return ChestType(osto.rewards.at(0).alatyyppi);
}

// "75 cards, 6 of them rare", in pictures.
std::string CardsIn(ChestType type) {
    const IPreviewWindowReward& content = DataControl::ChestContents(type, !PeliControl::IsEvent);
    std::string text = "<sprite name=\"icons/cards\">" + Format(content.TotalCards());
    for (int rarity = static_cast<int>(Rarity::legendary); rarity > static_cast<int>(Rarity::common); --rarity) {
        const std::string best = content.GetRewardString({RewardType::kortti, rarity});
        if (best.empty() || best == "0") continue;
        return text + fmt::format("  <sprite name=\"ui/cards/back-{}\">{}", EnumName(Rarity(rarity)), best);
    }
    return text;
}

// At least.
std::string BuxIn(const ChestData& box) {
    std::vector<std::string> certain;
    for (const ChestExtraReward& bux : box.contents) {
        if (bux.chance == 1) certain.push_back(BuxPicture(bux.rarity) + Format(bux.amount.min));
    }
    return fmt::format("{}", fmt::join(certain, "  "));
}

}  // namespace

void OstoUIObjLootbox::Init(const OstoLootbox& newData) {
    viittaavaData = &newData;
    OstoUIObjPeliosto::Init(newData);
    // "Rare" says enough: that it is a chest, its shelf says.
    const std::string type(EnumName(TypeOf(newData)));
    if (NamesOf(Rarity{}).Value(type)) nimi->SetText(Localization::FromKey(type));
    const ChestData& chest = DataControl::ChestsData().GetChestByType(TypeOf(newData));
    kuva->SetSprite(chest.uiKuva);
    sisalto->SetText(chest.HoldsOnlyBux() ? BuxIn(chest) : CardsIn(TypeOf(newData)));
}

bool OstoUIObjLootbox::HoldsOnlyBux() const {
    return DataControl::ChestsData().GetChestByType(TypeOf(*viittaavaData)).HoldsOnlyBux();
}

void OstoUIObjLootbox::AsetaIlmaiseksi(bool isFree) {
    if (isFree) {
        ostoNappi->AskNothing(ToUpper(Localization::FromKey("free")));
    } else {
        ostoNappi->AskDiamonds(viittaavaData->purchasePrice.maara);
    }
}

void OstoUIObjLootbox::OnOstoPainettu() {
    const ChestType type = TypeOf(*viittaavaData);
    const ChestData& chest = DataControl::ChestsData().GetChestByType(type);
    if (chest.HoldsOnlyBux()) {
        const OstoLootbox& box = *viittaavaData;
        KauppaYleiset::AloitaOsto(
            DiamondTuote{box.Name(), box.purchasePrice.maara.ToInt()}, [&box] { DataControl::PC().OnPurchase(box); },
            {}, chest.uiKuva);
        return;
    }
    if (!chest.HasPreview()) {
        Log::Error("Couldn't open chest preview window! Preview window of chest type: {} not found", EnumName(type));
        return;
    }
    UIControl::Instance()->OpenCustomWindowBySetup(chest.previewWindow,
                                                   ChestPreviewSetup{.tyyppi = type,
                                                                     .name = viittaavaData->Name(),
                                                                     .isEventChestData = PeliControl::IsEvent,
                                                                     .alias = viittaavaData});
}
