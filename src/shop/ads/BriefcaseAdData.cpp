#include "shop/ads/BriefcaseAdData.h"

#include <algorithm>
#include <cmath>

#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "core/save/SaveS.h"
#include "economy/UpgradeControl.h"
#include "engine/numbers/Random.h"
#include "foundation/lists/Lists.h"
#include "mine/Kaivos.h"
#include "mine/data/OresData.h"
#include "shop/ads/AdData.h"
#include "shop/ads/AdManager.h"

// -- one reward --

BigDouble BriefcaseAdReward::GetReward() const {
    const float drawn = std::min(std::floor(arvottavaRange.RandomRealValue()), arvottavaRange.max);
    const BigDouble amount = DataControl::AdData().briefcaseData->RewardMultiplier() * LevelMultiplier() * drawn;
    if (!IsCoins()) return amount;
    const BigDouble valueOfOre = DataControl::OresData().GetAverageHpAndValueOfLevel(true, true).second;
    return BigDouble::Max(UpgradeControl::Instance()->CPS() * amount, valueOfOre * oreAverageValueMultiplier);
}

float BriefcaseAdReward::LevelMultiplier() const {
    if (levelMultipliers.empty()) return 1;
    const int level = DataControl::PC().HighestLevelReached();
    return RowFor(levelMultipliers, &AdRewardLevelMultiplier::maxLevel, level).multiplier;
}

namespace {
std::string ShownKey(const BriefcaseAdReward& reward) {
    return "AdRewardsGivenToday_" + std::string(EnumName(reward.tyyppi));
}
}  // namespace

int BriefcaseAdReward::ShownThisCycle() const {
    return SaveS::GetInt(ShownKey(*this));
}

void BriefcaseAdReward::SetShownThisCycle(int times) const {
    SaveS::SetKey(ShownKey(*this), times);
}

// -- the briefcase --

float BriefcaseAdData::FreeProbability(int freeBriefcaseCountToday) const {
    const bool isListed = freeBriefcaseCountToday >= 0 && freeBriefcaseCountToday < IlmaisiaPaivassa();
    return isListed ? freeBriefcaseProbabilities[freeBriefcaseCountToday] : 0;
}

float BriefcaseAdData::RewardMultiplier() const {
    const int left = limits.TotalAmountPerCycle() - AdManager::AdsWatchedThisCycle(AdType::salkku);
    return left > 0 && left <= limits.SlowWithRewardMultiplierPerCycle() ? limits.slowRewardsMultiplier : 1;
}

const BriefcaseAdReward* BriefcaseAdData::GetReward() const {
    if (rewards.empty()) return nullptr;
    if (noRepeatRewards) return LeastShown();
    if (!useVideoLogic) return Drawn();
    const ProgressPoint progress = DataControl::PC().CurrentProgressPoint();
    if (progress < onlyCoinRewardBeforeThisPoint || DataControl::Kaivos().IsBossLevelActive) {
        return FirstOf(RewardType::coins);
    }
    const BriefcaseAdReward* drawn = Drawn();
    const bool isTooEarly = progress.ProsentuaalinenOsuusPlaneetasta() < explosivesAsTimewarpsUntilThisPercentage;
    if (drawn->tyyppi != RewardType::explosives || !isTooEarly) return drawn;
    const BriefcaseAdReward* timeWarp = FirstOf(RewardType::timeWarp);
    return timeWarp && timeWarp->LevelMultiplier() > 0 ? timeWarp : drawn;
}

const BriefcaseAdReward* BriefcaseAdData::LeastShown() const {
    const int fewest = std::ranges::min(rewards, {}, &BriefcaseAdReward::ShownThisCycle).ShownThisCycle();
    std::vector<const BriefcaseAdReward*> candidates;
    for (const BriefcaseAdReward& reward : rewards) {
        if (reward.ShownThisCycle() == fewest) candidates.push_back(&reward);
    }
    return candidates[Random::Range(0, static_cast<int>(candidates.size()))];
}

const BriefcaseAdReward* BriefcaseAdData::Drawn() const {
    std::vector<RewardHolderRandom> chances(rewards.begin(), rewards.end());
    for (std::size_t i = 0; i < rewards.size(); ++i) {
        if (rewards[i].LevelMultiplier() == 0) chances[i].todennakoisyys = 0;
    }
    return &rewards[ArvoSatunnaisuuksienMukaan(chances) - chances.data()];
}

const BriefcaseAdReward* BriefcaseAdData::FirstOf(RewardType type) const {
    return FindBy(rewards, &BriefcaseAdReward::tyyppi, type);
}
