#include "progression/cards/Card.h"

#include "core/DataControl.h"
#include "core/GameStats.h"
#include "core/PeliControl.h"
#include "core/RarityAliakset.h"
#include "core/inventory/Inventory.h"
#include "core/inventory/InventorySaveData.h"
#include "economy/UpgradeControl.h"
#include "foundation/lists/Lists.h"
#include "foundation/texts/FormatExtensions.h"
#include "foundation/texts/Texts.h"
#include "mine/Kaivos.h"
#include "mine/data/MineShopData.h"
#include "progression/cards/CardHelpers.h"
#include "progression/cards/CardsData.h"

// -- what it is --

std::string CardData::Description() const {
    return IsMinerCard() ? ReplaceWith(description, name) : description;
}

Asset<Sprite> CardData::GetExtraIcon() const {
    if (type == CardType::minerSpeedBoost) return CardHelpers::Data().minerSpeedExtraIcon;
    if (type == CardType::minerDmgMultiplier) return CardHelpers::Data().minerDamageExtraIcon;
    return {};
}

const RarityAlias& CardData::RarityAlias() const {
    return DataControl::HaeRarityAlias(rarity);
}

const AutominerinHahmoSetup& CardData::AutominerSetup() const {
    const auto& miners = DataControl::MineShopData().autominerhahmot;
    const AutominerinHahmoSetup* miner = FindBy(miners, &AutominerinHahmoSetup::autominer, autominer);
    return miner ? *miner : DefaultOf<AutominerinHahmoSetup>();
}

int CardData::HahmoInd() const {
    return DataControl::MineShopData().HahmoInd(autominer);
}

int CardData::AutominerUnlockTier() const {
    return AutominerSetup().UnlockTier();
}

// -- the player's copies, and what they are enough for --

int Card::CardCount() const {
    return Inventory::SaveData().GetCard(ID).amount;
}

int Card::Level() const {
    return Inventory::SaveData().GetCard(ID).level;
}

bool Card::HasNextLevel() const {
    return Level() < CardHelpers::LastLevel(data.rarity);
}

int Card::MaxLevelOfCardCount() const {
    return CardHelpers::MaxLevelOfCardCount(CardCount(), data.rarity);
}

int Card::ElixirCost() const {
    return CardHelpers::ElixirNeededForUpgrade(Level(), data.rarity);
}

bool Card::CanLevelUp() const {
    return Level() < MaxLevelOfCardCount() && DataControl::Inventory().Elixir() >= ElixirCost();
}

bool Card::MissingCardCurrency() const {
    return Level() < MaxLevelOfCardCount() && DataControl::Inventory().Elixir() < ElixirCost();
}

std::string Card::EffectText(int level) const {
    const float effect = UpgradeControl::GetCardBoost(*this, level);
    // A time isn't added to anything.
    if (data.format == FormatType::Time) return FormatTime(effect);
    return Format(effect, data.format, DecimalsOfGrowth(effect, data.format), true);
}

// -- from when on it can be found --

bool Card::IsUnlocked() const {
    if (IsOwned()) return true;
    if (PeliControl::IsEvent) {
        if (Inventory::Stats().maxLevelReached < unlockLevel) return false;
        return unlockLevel < 2 || Inventory::SaveData().cardsFound.contains(ID);
    }
    if (Inventory::Stats().MaxPlanetReached() < unlockPlanet) return false;
    return data.type != CardType::minerSpeedBoost || DataControl::Kaivos().unlockedAutominers.contains(data.autominer);
}

std::string Card::GetUnlockText() const {
    const bool waitsForMiner =
        data.type == CardType::minerSpeedBoost && Inventory::Stats().MaxPlanetReached() >= unlockPlanet;
    if (PeliControl::IsEvent) return NumberedText("level", unlockLevel);
    if (waitsForMiner) return NumberedText("tier", data.AutominerUnlockTier());
    return NumberedText("planet", unlockPlanet);
}
