#include "progression/cards/CardShortage.h"

#include <algorithm>

#include "core/DataControl.h"
#include "core/inventory/Inventory.h"
#include "core/settings/Haptics.h"
#include "foundation/texts/FormatExtensions.h"
#include "foundation/texts/Texts.h"
#include "progression/cards/Card.h"
#include "progression/cards/CardHelpers.h"
#include "shop/KauppaYleiset.h"
#include "shop/analytics/Analytics.h"

CardShortage::CardShortage(const Card& card) {
    if (!card.HasNextLevel()) return;
    const Rarity rarity = card.data.rarity;
    copies = std::max(0, CardHelpers::LevelRequiredCardsSum(card.Level() + 1, rarity) - card.CardCount());
    elixir = std::max(0, card.ElixirCost() - DataControl::Inventory().Elixir());
    diamonds = CardHelpers::GetMissingResourcesCost(rarity, copies, elixir);
}

std::string CardShortage::Question() const {
    const std::string missingCopies = copies > 0 ? "<sprite=6>" + MuotoileLuku(copies) : "";
    const std::string missingElixir = elixir > 0 ? CardHelpers::ElixirSprite() + MuotoileLuku(elixir) : "";
    return ReplaceWith(Localization::FromKey("card upgrade buy missing resources"), MuotoileLuku(diamonds),
                       missingCopies, missingElixir);
}

bool CardShortage::Buy(const Card& card) const {
    if (!KauppaYleiset::PayWithDiamonds(diamonds)) return false;
    const std::string& name = card.data.name.EN_Value();
    Analytics::DiamondsSpentEvent("Card missing resources_" + name, "card_missing_resources_" + name, diamonds,
                                  "Miscellaneous");
    Haptics::MediumFeedback();
    Inventory& inventory = DataControl::Inventory();
    if (copies > 0) inventory.AddCard(card.ID, copies);
    if (elixir > 0) inventory.AddElixir(elixir);
    return true;
}
