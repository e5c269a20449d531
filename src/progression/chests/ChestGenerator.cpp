#include "progression/chests/ChestGenerator.h"

#include <algorithm>
#include <ranges>

#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "core/inventory/Inventory.h"
#include "engine/app/Log.h"
#include "events/EventData.h"
#include "events/mine/ChestLevelData.h"
#include "foundation/lists/RandomPicks.h"
#include "mine/Kaivos.h"
#include "mine/data/MineShopData.h"
#include "progression/cards/CardHelpers.h"
#include "progression/cards/CardsData.h"
#include "progression/change/PrestigeControl.h"
#include "progression/chests/ChestOpeningUI.h"
#include "progression/chests/ChestsData.h"
#include "shop/ShopData.h"
#include "tasks/tutorial/TutorialControl.h"
#include "tasks/tutorial/TutorialSaveData.h"
#include "ui/UIControl.h"

namespace {

using Rewards = std::vector<RewardHolder>;

int Between(int least, int most) {
    return Random::Range(least, most + 1);
}

void Append(Rewards& rewards, const Rewards& more) {
    rewards.insert(rewards.end(), more.begin(), more.end());
}

// The elixir comes first. What is put behind it last comes out next.
void PutBehindElixir(Rewards& rewards, const RewardHolder& reward) {
    rewards.insert(rewards.begin() + 1, reward);
}

RewardHolder Elixir(int least, int most) {
    return RewardHolder(RewardType::elixir, Between(least, most));
}
RewardHolder Diamond() {
    return {RewardType::diamonds, 1};
}
RewardHolder Bux(Rarity rarity, int least, int most) {
    return RewardHolder(RewardType::bux, Between(least, most), static_cast<int>(rarity));
}
RewardHolder Cards(int ID, int count) {
    return RewardHolder(RewardType::kortti, count, ID);
}
RewardHolder Explosives(Rarity rarity, int least, int most) {
    return RewardHolder(RewardType::explosives, Between(least, most),
                        DataControl::MineShopData().ArvoRajahdeID(rarity));
}
RewardHolder Explosive(Rarity rarity) {
    return Explosives(rarity, 1, 1);
}

// -- cards --

// The miner's whom the mine shop has sold since its last tier.
const Card* TierMinerCard() {
    const int tier = DataControl::Kaivos().tierLvl->Level();
    for (const MineUpgradeData* upgrade : DataControl::MineShopData().HaeTierinUpgradet(tier)) {
        const MineUpgradeTypeData& type = *upgrade->typeData;
        if (type.tyyppi == MineUpgradeType::minerDamage && type.autominerasetukset.autominerHahmo) {
            return DataControl::CardsData().GetLinkedMinerCard(type.autominerasetukset.targetAutominer);
        }
    }
    return nullptr;
}

const Card* FirstMinerCard() {
    const MineUpgradeData& upgrade = *DataControl::MineShopData().HaeTyypinUpgradet(MineUpgradeType::minerDamage).at(0);
    return DataControl::CardsData().GetLinkedMinerCard(upgrade.typeData->autominerasetukset.targetAutominer);
}

// Over how many different common cards a chest spreads them.
int CommonStacks() {
    const int unlocked = CardHelpers::UniqueCardsUnlocked(Rarity::common);
    return unlocked < 2 ? 1 : unlocked < 5 ? 2 : 3;
}

Rewards CommonCards(int count, ChestType type) {
    Rewards rewards;
    std::vector<int> excluded;
    auto giveFirst = [&](const Card& card, int most) {
        rewards.push_back(Cards(card.ID, std::min(count, most)));
        count -= std::min(count, most);
    };
    if (PeliControl::IsEvent) {
        const bool isFirstChest = CardHelpers::UniqueCardsOfRarityOwned(Rarity::common) == 0;
        if (const Card* card = isFirstChest ? FirstMinerCard() : nullptr) giveFirst(*card, 3);
    } else if (ChestsData::IsTierChest(type)) {
        const Card* card = TierMinerCard();
        if (card && !card->IsOwned()) {
            giveFirst(*card, Between(2, 5));
            excluded.push_back(card->ID);
        }
    }
    for (int amount : RandomDistribution(count, CommonStacks())) {
        if (amount == 0) continue;
        const int ID = DataControl::CardsData().GetRandomCardIDFromUnlocked(Rarity::common, excluded);
        rewards.push_back(Cards(ID, amount));
    }
    return rewards;
}

// Spread over so many different ones, as far as the player can find them by now.
Rewards CardsOfRarity(Rarity rarity, int count, int different) {
    std::vector<const Card*> pool = DataControl::CardsData().GetUnlockedCardsByRarity(rarity);
    std::erase_if(pool, [](const Card* card) { return card->disabled; });
    different = std::min({different, static_cast<int>(pool.size()), count});
    Rewards rewards;
    if (different <= 0) return rewards;
    const std::vector<int> amounts = RandomDistribution(count, different, 1);
    for (const Card* card : GetRandomUniques(pool, different)) {
        rewards.push_back(Cards(card->ID, amounts.at(rewards.size())));
    }
    return rewards;
}

// -- what the tables say --

Rewards PlanetRewards(ChestType type) {
    const ChestPlanetData& table = DataControl::ChestsData().GetRewardsDataByType(type);
    const ChestPlanetReward& row = table.GetRewardsByHighestPlanetReached();
    const auto& spread = table.cardDistributionSettings;
    const int rares = row.rares.GetRandomAmount(), uncommons = row.uncommons.GetRandomAmount(),
              epics = row.epics.GetRandomAmount(), legendaries = row.legendaries.GetRandomAmount();
    const int commons = std::max(row.TotalCards() - uncommons - rares - epics - legendaries, 0);

    Rewards rewards{row.elixir.GetReward()};
    Append(rewards, CommonCards(commons, type));
    Append(rewards, CardsOfRarity(Rarity::uncommon, uncommons, spread.uncommons.RandomRealValue()));
    Append(rewards, CardsOfRarity(Rarity::rare, rares, spread.rares.RandomRealValue()));
    Append(rewards, CardsOfRarity(Rarity::epic, epics, spread.epics.RandomRealValue()));
    Append(rewards, CardsOfRarity(Rarity::legendary, legendaries, 1));
    return rewards;
}

Rewards GalaxyRewards(int galaxy) {
    const ChestGalaxyData& table = *DataControl::ChestsData().galaxyChestRewards;
    const ChestGalaxyReward* row = table.GetRewardsByGalaxy(galaxy);
    if (!row) return {};
    const auto& spread = table.cardDistributionSettings;
    const int rares = row->rares.GetRandomAmount(), uncommons = row->uncommons.GetRandomAmount();
    int commons = row->TotalCards() - rares - uncommons;
    Rewards specific;
    for (const ChestSpecificCardReward& card : row->specificCards) {
        if (!card.LinkedCard()) continue;
        specific.push_back(Cards(card.ID, card.amount.GetRandomAmount()));
        commons -= specific.back().maara.ToInt();
    }

    Rewards rewards{row->elixir.GetReward()};
    Append(rewards, CommonCards(std::max(commons, 0), ChestType::galaxy));
    Append(rewards, CardsOfRarity(Rarity::uncommon, uncommons, spread.uncommons.RandomRealValue()));
    Append(rewards, CardsOfRarity(Rarity::rare, rares, spread.rares.RandomRealValue()));
    Append(rewards, specific);
    return rewards;
}

Rewards EventRewards(ChestType type, int level) {
    const ChestLevelReward& row =
        DataControl::ActiveEventData().GetChestLevelDataByType(type).GetRewardDataOfLevel(level);
    // In an event's first levels there may be none yet.
    const bool hasRares = !DataControl::CardsData().GetUnlockedCardsByRarity(Rarity::rare).empty();
    const int rares = hasRares ? row.rareCard.GetRandomAmount() : 0;
    Rewards rewards{row.elixir.GetReward(), row.gold.GetReward()};
    Append(rewards, CommonCards(std::max(row.TotalCards() - rares, 0), type));
    Append(rewards, CardsOfRarity(Rarity::rare, rares, 1));
    return rewards;
}

// -- each kind --

Rewards Wooden(ChestType type) {
    if (PeliControl::IsEvent) return EventRewards(type, DataControl::PC().MineLevel());
    Rewards rewards = PlanetRewards(type);
    PutBehindElixir(rewards, BoolFromChance(0.2f) ? Diamond() : Bux(Rarity::common, 5, 15));
    return rewards;
}

Rewards Iron(ChestType type) {
    if (PeliControl::IsEvent) return EventRewards(type, DataControl::PC().MineLevel());
    Rewards rewards = PlanetRewards(type);
    PutBehindElixir(rewards, Diamond());
    if (BoolFromChance(0.1f)) PutBehindElixir(rewards, Diamond());
    PutBehindElixir(rewards, BoolFromChance(0.3f) ? Bux(Rarity::rare, 1, 2) : Bux(Rarity::common, 16, 34));
    return rewards;
}

// The player's first one is a lesson: it always brings the same rare card, and enough of it for a level.
Rewards FirstRareChest(Rewards rewards) {
    constexpr int lessonsCard = 3, copies = 2;
    int rares = 0;
    std::erase_if(rewards, [&](const RewardHolder& reward) {
        if (!reward.IsCard() || HaeRarity(reward) != Rarity::rare) return false;
        rares += reward.maara.ToInt();
        return true;
    });
    const int other = DataControl::CardsData().GetRandomCardIDFromUnlocked(Rarity::rare, {lessonsCard});
    rewards.push_back(Cards(lessonsCard, copies));
    rewards.push_back(Cards(other, std::max(rares - copies, 0)));
    TutorialControl::Instance()->CompleteEpicChestTutorial();
    Log::Info("Generated tutorial rare chest!");
    return rewards;
}

Rewards Rare() {
    constexpr int chestWasBought = 2;
    const bool isLesson = TutorialControl::SaveData()->EpicChestTutorialState == chestWasBought;
    const Rewards rewards = PlanetRewards(ChestType::rare);
    return isLesson ? FirstRareChest(rewards) : rewards;
}

Rewards Epic() {
    Rewards rewards = PlanetRewards(ChestType::epic);
    PutBehindElixir(rewards, Bux(Rarity::rare, 10, 12));
    return rewards;
}

Rewards Legendary() {
    Rewards rewards = PlanetRewards(ChestType::legendary);
    PutBehindElixir(rewards, Bux(Rarity::legendary, 1, 1));
    PutBehindElixir(rewards, Bux(Rarity::rare, 25, 34));
    return rewards;
}

Rewards Silver(ChestType type) {
    Rewards rewards = PlanetRewards(type);
    PutBehindElixir(rewards, BoolFromChance(0.6f) ? Bux(Rarity::rare, 2, 3) : Bux(Rarity::common, 50, 84));
    return rewards;
}

Rewards Golden() {
    Rewards rewards = PlanetRewards(ChestType::golden);
    PutBehindElixir(rewards, BoolFromChance(0.7f) ? Bux(Rarity::rare, 3, 4) : Bux(Rarity::common, 100, 109));
    return rewards;
}

Rewards Galaxy() {
    const int galaxy = DataControl::PC().Galaxy();
    Rewards rewards = GalaxyRewards(galaxy);
    if (rewards.empty()) Log::Error("Galaxy rewards not found for galaxy {}", galaxy);
    return rewards;
}

Rewards AllGalaxiesSoFar() {
    Rewards rewards;
    for (int galaxy = 1; galaxy <= DataControl::PC().Galaxy(); ++galaxy) Append(rewards, GalaxyRewards(galaxy));
    return rewards;
}

Rewards SmallExplosives() {
    Rewards rewards;
    const int commons = Between(0, 6);
    if (commons > 0) rewards.push_back(Explosives(Rarity::common, commons, commons));
    if (commons < 2 || BoolFromChance(0.5f)) rewards.push_back(Explosive(Rarity::uncommon));
    if (BoolFromChance(0.1f)) rewards.push_back(Explosive(Rarity::uncommon));
    if (BoolFromChance(0.22f)) rewards.push_back(Explosive(Rarity::rare));
    if (BoolFromChance(0.015f)) rewards.push_back(Explosive(Rarity::epic));
    if (BoolFromChance(0.0001f)) rewards.push_back(Explosive(Rarity::legendary));
    // Nobody shall open it for next to nothing.
    if (rewards.size() == 1 && rewards[0].alatyyppi == 0) rewards[0].maara = std::max(rewards[0].maara, BigDouble(3));
    if (rewards.size() == 1 && rewards[0].maara <= 1) rewards.push_back(Explosive(Rarity::common));
    return rewards;
}

Rewards ManyExplosives() {
    Rewards rewards{Explosives(Rarity::common, 40, 59), Explosives(Rarity::uncommon, 15, 17),
                    Explosives(Rarity::rare, 4, 4), Explosive(Rarity::epic)};
    if (BoolFromChance(0.25f)) rewards.push_back(Explosive(Rarity::rare));
    if (BoolFromChance(0.1f)) rewards.push_back(Explosive(Rarity::epic));
    if (BoolFromChance(0.25f)) rewards.push_back(Explosive(Rarity::legendary));
    return rewards;
}

// So many cards in all, some of which are rare.
Rewards CommonAndRareCards(ChestType type, const RewardHolder& elixir, int cards, int rares, int differentRares) {
    Rewards rewards{elixir};
    Append(rewards, CommonCards(cards - rares, type));
    Append(rewards, CardsOfRarity(Rarity::rare, rares, differentRares));
    return rewards;
}

Rewards BuxBox(ChestType type) {
    const BuxBoxData& box = *DataControl::ChestsData().GetBuxBox(type);
    Rewards rewards{Bux(Rarity::common, box.commons.min, box.commons.max),
                    Bux(Rarity::rare, box.rares.min, box.rares.max)};
    if (BoolFromChance(box.legendaryChance)) rewards.push_back(Bux(Rarity::legendary, 1, 1));
    return rewards;
}

Rewards Fill(ChestType type) {
    switch (type) {
        case ChestType::wooden:
        case ChestType::woodenTierUpgrade:
        case ChestType::dailyReward:
        case ChestType::V4:
            return Wooden(type);
        case ChestType::iron:
        case ChestType::ironTierUpgrade:
            return Iron(type);
        case ChestType::silver:
        case ChestType::silverTierUpgrade:
            return Silver(type);
        case ChestType::golden:
            return Golden();
        case ChestType::rare:
            return Rare();
        case ChestType::epic:
            return Epic();
        case ChestType::legendary:
            return Legendary();
        case ChestType::planet:
            return PlanetRewards(type);
        case ChestType::galaxy:
            return Galaxy();
        case ChestType::V5:
            return AllGalaxiesSoFar();
        case ChestType::rajahdePieni:
            return SmallExplosives();
        case ChestType::rajahdePerus:
            return ManyExplosives();
        case ChestType::rareEvent:
            return CommonAndRareCards(type, Elixir(400, 500), 70, Between(6, 7), Between(1, 3));
        case ChestType::platinum:
            return CommonAndRareCards(type, Elixir(1300, 1500), 200, Between(20, 22), Between(2, 4));
        case ChestType::legendaryCard:
            return CardsOfRarity(Rarity::legendary, 1, 1);
        case ChestType::rareCardBox:
            return CardsOfRarity(Rarity::rare, 40, Between(3, 5));
        case ChestType::smallCustomization:
        case ChestType::bigCustomization:
            return BuxBox(type);
        // The next two are filled by whoever gives them. Developers may look at one.
        case ChestType::offerChest:
            Log::Warning("Testattavaan offerchestiin annettiin ensimmaisen offerin sisalto!");
            return ShopData::RealOffers().empty() ? std::vector<RewardHolder>{}
                                                  : ShopData::RealOffers().front().rewards;
        case ChestType::cardChest:
            Log::Warning("Testattavaan offerchestiin annettiin random kortti!");
            return {Cards(DataControl::CardsData().GetRandomCardID(), 1)};
        default:
            Log::Error("Unknown chest type: {}", EnumName(type));
            return Wooden(ChestType::wooden);
    }
}

}  // namespace

std::optional<Chest> ChestGenerator::GenerateChestByType(ChestType type) {
    Chest chest(Fill(type), type);
    if (chest.rewards.empty()) return {};
    return chest;
}

Chest ChestGenerator::GetEventChestByLevel(ChestType type, int level) {
    return {EventRewards(type, level), type};
}

const Chest* ChestGenerator::NextChest() {
    const auto& chests = DataControl::Inventory().Chests();
    auto newest = [&](auto fits) {
        auto found = std::ranges::find_if(chests.rbegin(), chests.rend(), fits);
        return found == chests.rend() ? nullptr : &*found;
    };
    if (const Chest* chest = newest([](const Chest& chest) { return chest.skipLine; })) return chest;
    if (const Chest* chest = newest([](const Chest& chest) { return chest.IsOpeningStarted(); })) return chest;
    return chests.empty() ? nullptr : &chests.back();
}

void ChestGenerator::OpenAvailableLootbox() {
    if (!CanChestsBeOpened() || PrestigeControl::IsGreetingAwaited()) return;
    const Chest* chest = NextChest();
    if (!chest) {
        Log::Error("No chest to open.");
        return;
    }
    ChestOpeningUI::Instance()->StartOpeningChest(*chest);
    if (Ref<UIControl> ui = UIControl::Instance()) ui->OnChestOpeningStart();
}

bool ChestGenerator::CanChestsBeOpened() {
    return static_cast<bool>(ChestOpeningUI::Instance());
}
