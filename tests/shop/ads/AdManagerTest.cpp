#include "shop/ads/AdManager.h"

#include "core/DataControl.h"
#include "core/GameStats.h"
#include "core/SharedSaveData.h"
#include "core/save/SaveS.h"
#include "core/save/SavedProgress.h"
#include "engine/data/Define.h"
#include "foundation/time/Timer.h"
#include "platform/Measurements.h"
#include "platform/RewardedAds.h"
#include "shop/ads/AdData.h"
#include "shop/analytics/Analytics.h"
#include "tests/ExpectError.h"
#include "tests/mine/MinePlayer.h"

namespace {

// A phone's service that tells what a test lets it tell.
class PhoneAds : public Component, public RewardedAds {
public:
    void Load() override { ++loads; }
    bool IsReady() const override { return isReady; }
    void Show() override { ++shown; }

    bool isReady = true;
    int loads = 0, shown = 0;
    COMPONENT(PhoneAds, Component)
};
DEFINE_COMPONENT(PhoneAds)

// Remembers what the makers hear of their income.
class AdAccountant : public Component, public Measurements {
public:
    void Tell(Measurement news) override {
        for (const auto& [name, text] : news.details) news.name += " " + text;
        if (news.value != 1) told.push_back(fmt::format("{}: {}", news.name, news.value));
    }
    const std::optional<Values>& RemoteValues() const override { return values; }

    std::vector<std::string> told;

private:
    std::optional<Values> values;
    COMPONENT(AdAccountant, Component)
};
DEFINE_COMPONENT(AdAccountant)

class AdManagerTest : public MinePlayer {
protected:
    AdManagerTest() {
        AdManager::SetService(Ref<RewardedAds>(phone.Get()));
        AdManager::SetRewardOwner(AdType::salkku, {Ref<Entity>(briefcase.Get()), [this] { ++paid; }});
        AdManager::OnAdWatched->Add(Ref<Entity>(pc.Get()), [this](AdType) { ++told; });
    }
    void Report(std::initializer_list<AdReport> reports) {
        for (AdReport report : reports) phone->report(report, "");
    }
    static int Counted() { return AdManager::AdsWatchedThisCycle(AdType::salkku); }

    Ref<PhoneAds> phone = pc->Object().Add<PhoneAds>();
    Ref<GameObject> briefcase = &GameObject::Make("Briefcase");
    int paid = 0, told = 0;
};

TEST_F(AdManagerTest, EachIsPaidOnceHoweverThePhoneTellsOfIt) {
    using enum AdReport;
    struct Case {
        const char* what;
        std::initializer_list<AdReport> reports;
        int paid;
    };
    int all = 0;
    for (const Case& c : {Case{"to its end", {Displayed, Rewarded, Hidden}, 1},
                          Case{"the reward comes late", {Displayed, Hidden, Rewarded}, 1},
                          Case{"told twice", {Displayed, Rewarded, Rewarded, Hidden, Rewarded}, 1},
                          Case{"left early", {Displayed, Hidden}, 0}}) {
        AdManager::WatchAd(AdType::salkku, "coins");
        Report(c.reports);
        all += c.paid;
        EXPECT_EQ(paid, all) << c.what;
        EXPECT_EQ(Counted(), all) << c.what;
        EXPECT_EQ(told, all) << c.what;
        EXPECT_FALSE(AdManager::AdPending() || AdManager::isAdPlaying) << c.what;
    }
    AdManager::ResetAdsWatched();
    EXPECT_EQ(Counted(), 0);
}

TEST_F(AdManagerTest, TheMakersHearWhatEachHasEarnedAndWhere) {
    Ref<AdAccountant> makers = pc->Object().Add<AdAccountant>();
    Analytics::SetService(Ref<Measurements>(makers.Get()));
    AdManager::WatchAd(AdType::salkku, "coins");
    Report({AdReport::Displayed});
    phone->reportEarnings({0.02, "phone", "bakery", "unit 7", "rewarded", "exact"});
    EXPECT_THAT(makers->told,
                testing::ElementsAre("ad_impression phone bakery unit 7 rewarded USD: 0.02",
                                     "ad_watched phone bakery unit 7 rewarded USD salkku_coins exact: 0.02"));
}

TEST_F(AdManagerTest, OneThatPaysNothingDoesntCount) {
    World::DestroyNow(briefcase);
    AdManager::WatchAd(AdType::salkku);
    ExpectError("Ad reward could not be given: salkku");
    Report({AdReport::Displayed, AdReport::Rewarded, AdReport::Hidden});
    EXPECT_EQ(Counted() + told, 0);
}

TEST_F(AdManagerTest, NoneIsShownBesideAnotherOrWithoutOne) {
    AdManager::WatchAd(AdType::salkku);
    Report({AdReport::Displayed});
    ExpectError("Previous ad hasn't finished");
    AdManager::WatchAd(AdType::salkku);
    Report({AdReport::Hidden});
    phone->isReady = false;
    ExpectError("Ad not available");
    AdManager::WatchAd(AdType::salkku);
    EXPECT_EQ(phone->shown, 1);
}

TEST_F(AdManagerTest, TriesAgainEverMoreSeldom) {
    for (int seconds : {2, 4, 8, 16, 32, 64, 64}) {
        phone->loads = 0;
        ExpectError("Rewarded ad failed to load");
        Report({AdReport::LoadFailed});
        std::shared_ptr<Timer> untilNextTry = timers->Timers().back();
        EXPECT_EQ(untilNextTry->TimeLeft(), seconds);
        untilNextTry->SkipTimer();
        EXPECT_EQ(phone->loads, 1);
    }
}

TEST_F(AdManagerTest, WhoWantsNoneIsPaidAtOnce) {
    phone->isReady = false;
    DataControl::SharedSave()->noAds = true;
    AdManager::WatchAd(AdType::salkku);
    EXPECT_EQ(paid, 1);
    EXPECT_EQ(Counted(), 1);
    EXPECT_EQ(phone->shown + told, 0);
}

TEST_F(AdManagerTest, TheLastBriefcasesOfTheDayPayMore) {
    const BriefcaseAdData& data = *DataControl::AdData().briefcaseData;
    const int all = data.limits.TotalAmountPerCycle(), last = data.limits.SlowWithRewardMultiplierPerCycle();
    for (int i = 0; i <= all; ++i) {
        EXPECT_EQ(data.RewardMultiplier(), i >= all - last && i < all ? data.limits.slowRewardsMultiplier : 1) << i;
        AdManager::WatchAd(AdType::salkku);
        Report({AdReport::Displayed, AdReport::Rewarded, AdReport::Hidden});
    }
    EXPECT_EQ(data.FreeProbability(data.IlmaisiaPaivassa()), 0);
}

// There an hour is more than the whole game so far.
TEST_F(AdManagerTest, ABriefcaseHoldsNoTimeWarpOnTheFirstPlanet) {
    for (const int level : {50, 102, 150}) {
        SaveS::SetKey(SavedProgress::MINE_LEVEL, level);
        pc->SetPrestige(level / 100);
        Inventory::Stats().maxLevelReached = level;
        int warps = 0;
        for (int i = 0; i < 500; ++i) {
            warps += DataControl::AdData().briefcaseData->GetReward()->tyyppi == RewardType::timeWarp;
        }
        EXPECT_EQ(warps > 0, level == 150) << level;
    }
}

TEST_F(AdManagerTest, AnEventCountsThemAnewByItsOwnClock) {
    PeliControl::IsEvent = true;
    SaveS::SetKey("salkku", 3);
    const double cycle = DataControl::AdData().briefcaseData->cycleResetIntervalHours * 3600;
    AdManager::InitAdCycle();
    timers->PassTime(static_cast<float>(cycle / 2), false, false);
    AdManager::SaveAdCycle();
    AdManager::InitAdCycle();
    EXPECT_NEAR(AdManager::SecondsUntilAdCycleReset(), cycle / 2, 1);
    EXPECT_EQ(Counted(), 3);
    timers->PassTime(static_cast<float>(cycle * 0.6), false, false);
    EXPECT_EQ(Counted(), 0);
    EXPECT_NEAR(AdManager::SecondsUntilAdCycleReset(), cycle * 0.9, 10);
}

}  // namespace
