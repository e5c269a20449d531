#include "core/inventory/RewardSubtypes.h"

#include "core/DataControl.h"
#include "core/Rarity.h"
#include "core/inventory/TimewarpAliakset.h"
#include "economy/powerups/PowerupTyyppi.h"
#include "events/mine/PickaxeType.h"
#include "foundation/texts/ToText.h"
#include "mine/data/MineShopData.h"
#include "progression/cards/CardsData.h"
#include "progression/chests/ChestsData.h"

namespace RewardTypeExtensions {
namespace {

using Subtypes = std::vector<std::pair<std::string, int>>;

template <class List, class Describe>
Subtypes OfList(const List& list, Describe describe) {
    Subtypes subtypes;
    for (const auto& item : list) subtypes.push_back(describe(item));
    return subtypes;
}

// Those that only data know have no name in the code.
Subtypes Chests() {
    Subtypes chests = NamesOf(ChestType{}).All();
    for (const ChestData& chest : DataControl::ChestsData().aliakset) {
        const ChestType type = chest.tyyppi;
        if (EnumName(type).empty()) chests.emplace_back(chest.nimi.Value(), static_cast<int>(type));
    }
    return chests;
}

}  // namespace

Subtypes GetSubtypes(RewardType type) {
    switch (type) {
        case RewardType::chest:
            return Chests();
        case RewardType::powerup:
            return NamesOf(PowerupTyyppi{}).All();
        case RewardType::pickaxe:
            return NamesOf(PickaxeType{}).All();
        case RewardType::randomRarityCard:
        case RewardType::bux:
            return NamesOf(Rarity{}).All();
        case RewardType::explosives:
            return OfList(DataControl::MineShopData().kaivosBoostit,
                          [](const Rajahde& one) { return std::pair(one.nimi.Value(), one.ID); });
        case RewardType::timeWarp:
            return OfList(DataControl::TimewarpAliakset().data,
                          [](const TimewarpData& one) { return std::pair(one.ElementName(), one.ID); });
        case RewardType::kortti:
            return OfList(DataControl::CardsData().cards, [](const Card& one) {
                return std::pair(fmt::format("{} ({})", one.data.name.Value(), ToText(one.data.rarity)), one.ID);
            });
        default:
            return {};
    }
}

}  // namespace RewardTypeExtensions
