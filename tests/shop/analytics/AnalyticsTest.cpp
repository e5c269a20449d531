#include "shop/analytics/Analytics.h"

#include "core/DataControl.h"
#include "core/GameStats.h"
#include "core/SharedSaveData.h"
#include "core/save/SaveS.h"
#include "engine/data/Define.h"
#include "engine/files/Preferences.h"
#include "platform/Measurements.h"
#include "platform/Store.h"
#include "shop/Osto.h"
#include "tests/ExpectError.h"
#include "tests/mine/MinePlayer.h"

namespace {

using testing::ElementsAre;
using testing::IsEmpty;

// Remembers what it is told, and lets a test set values from afar.
class ToldMeasurements : public Component, public Measurements {
public:
    void Tell(Measurement news) override { told.push_back(fmt::format("{} {} {}", news.kind, news.name, news.value)); }
    const std::optional<Values>& RemoteValues() const override { return values; }
    void Set(Values newValues) {
        values = std::move(newValues);
        onRemoteValues();
    }
    std::vector<std::string> Take() { return std::exchange(told, {}); }

private:
    std::vector<std::string> told;
    std::optional<Values> values;
    COMPONENT(ToldMeasurements, Component)
};
DEFINE_COMPONENT(ToldMeasurements)

class AnalyticsTest : public MinePlayer {
protected:
    AnalyticsTest() { Analytics::SetService(Ref<Measurements>(service.Get())); }

    Ref<ToldMeasurements> service = pc->Object().Add<ToldMeasurements>();
};

TEST_F(AnalyticsTest, LaterPlanetsTellOfFewerLevels) {
    struct Case {
        int prestige, level;
        bool isTold;
    };
    for (const Case& c : {Case{0, 7, true},
                          {3, 7, true},
                          {5, 30, true},
                          {5, 35, false},
                          {10, 30, false},
                          {10, 300, true},
                          {20, 300, false},
                          {20, 3000, true}}) {
        EXPECT_EQ(Analytics::UseProgressEvent(c.level, c.prestige), c.isTold) << c.prestige << ", " << c.level;
    }
    EXPECT_TRUE(Analytics::UseProgressEvent(pc->NextPrestigeLevel(), 20));
    Inventory::Stats().maxPrestige = 2;
    Analytics::ProgressEvent(7, 1, 0);  // he was there before
    Analytics::ProgressEvent(7, 2, 1);
    EXPECT_THAT(service->Take(), ElementsAre("progression Complete:2:3 7"));
}

TEST_F(AnalyticsTest, TellsOfEachOreOnceButNotOfTheFirst) {
    std::vector<int>& mined = Inventory::Stats().resurssitMined;
    mined.assign(10, 0);
    mined[0] = mined[1] = mined[3] = 5;
    Preferences::SetInt("CConsole", 1);  // who has the developers' console tells nothing, and then it is still new
    Analytics::CheckOreUnlocks();
    EXPECT_THAT(service->Take(), IsEmpty());
    Preferences::Delete("CConsole");
    Analytics::CheckOreUnlocks();
    EXPECT_EQ(service->Take().size(), 4u);
    mined[4] = 1;
    Analytics::CheckOreUnlocks();
    EXPECT_EQ(service->Take().size(), 2u);
    Analytics::CheckOreUnlocks();
    EXPECT_THAT(service->Take(), IsEmpty());
}

TEST_F(AnalyticsTest, TellsWhatTheEngineCatchesButNotForEver) {
    Analytics::Init();
    for (int frame = 0; frame < 60; ++frame) {
        ExpectError("fault");
        Callback<>(Ref<Entity>(pc.Get()), [&] { throw std::runtime_error(fmt::format("fault {}", frame / 2)); }).Try();
    }
    const std::vector<std::string> told = service->Take();
    EXPECT_EQ(told.size(), 20u);
    EXPECT_THAT(told.at(1), testing::EndsWith("failed: fault 1 4"));
}

TEST_F(AnalyticsTest, TellsWhatWasPaidInCentsAndPlainWords) {
    OstoOikea osto;
    osto.sku = "pack_1";
    osto.defPriceF = 4.99f;
    Analytics::OnProductPurchased({"order", {{.id = "pack_1", .isoCurrencyCode = "EUR", .localizedPrice = 4.35}}},
                                  osto);
    EXPECT_THAT(service->Take(), testing::Contains("attribution pack_1 - $4.99 1"));
    Analytics::BusinessEvent("EUR", 435, "50% more: \"Älä\" _1.0", "pack_1", "Shop");
    EXPECT_THAT(service->Take(), ElementsAre("business Shop:50 more l _1.0:pack_1 435"));
}

TEST_F(AnalyticsTest, WhoHasNoAdvertisementsIsNoneOfTheirFunnel) {
    Analytics::VideomainosTilaTarjottu("Salkku", "Random");
    DataControl::SharedSave()->noAds = true;
    Analytics::VideomainosTilaAvattu("Salkku", "Random");
    EXPECT_THAT(service->Take(), ElementsAre("design Mainokset:Tarjottu:Salkku:Random 1"));
}

TEST_F(AnalyticsTest, TheBalanceGroupComesFromAfarAndStays) {
    int updates = 0;
    Analytics::OnRemoteConfigsUpdated->Add(Ref<Entity>(pc.Get()), [&] { ++updates; });
    EXPECT_FALSE(Analytics::IsRemoteConfigsReady());
    EXPECT_EQ(Analytics::GetRemoteConfigsValue("balance"), "");
    service->Set({{"balance", "B"}});
    EXPECT_TRUE(Analytics::IsBalanceABTest());
    EXPECT_EQ(SaveS::GetString("BalanceABTest", "", SaveFolder::Default), "B");

    PeliControl::IsEvent = true;
    EXPECT_FALSE(Analytics::IsBalanceABTest());
    service->Set({});
    PeliControl::IsEvent = false;
    EXPECT_TRUE(Analytics::IsBalanceABTest());  // events don't change it
    service->Set({});
    EXPECT_FALSE(SaveS::HasKey("BalanceABTest", SaveFolder::Default));
    EXPECT_EQ(updates, 3);
}

}  // namespace
