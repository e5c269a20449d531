#include "core/TimeAway.h"

#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "core/TimeDateHandler.h"
#include "core/save/SaveS.h"
#include "engine/app/App.h"
#include "engine/app/Clock.h"
#include "engine/numbers/Random.h"
#include "foundation/time/NetworkTime.h"
#include "platform/Device.h"
#include "tests/GameHarness.h"

namespace {

constexpr const char* LIVED_KEY = "TestSecondsLived";

Task<DateTime> AnswerAfter(double seconds, DateTime began, double beganAt) {
    // What it tells is the time half way.
    const double halfWay = double(Clock::Ticks()) / Clock::ticksPerSecond + seconds / 2;
    co_await Delay(seconds);
    co_return began + (halfWay - beganAt);
}

// A player who comes and goes as he likes, with a phone that ends the game without asking and a network that answers
// when it likes. The save keeps the seconds that he has played and was paid for, so that what a killed game had not
// saved is forgotten with them.
class RestlessPlayer {
public:
    explicit RestlessPlayer(int seed) : dice(seed) {
        Listen();
        Play(1);
        SaveS::SetKey(LIVED_KEY, 0.0);
        begin = Now();
        Leave(1);  // which saves
        NetworkTime::PretendAnswers([this] { return AnswerAfter(delay, began, beganAt); });
    }

    void DoSomething() {
        switch (dice.Range(0, 9)) {
            case 0:
                return Play(dice.Range(0.0, 3.0));
            case 1:
                return Play(35);  // over an autosave
            case 2:
            case 3:
                return Leave(SomeTime());
            case 4:
                game.Loop().SetFocused(false);
                Wait(SomeTime());
                return Start(&GameHarness::Kill);
            case 5:
                return Start(&GameHarness::Kill);
            case 6:
                game.Loop().Quit();
                Wait(SomeTime());
                return Start(&GameHarness::Kill);
            case 7:
                Device::PretendOnline(dice.Range(0, 2) == 0);
                delay = dice.Range(0, 2) * dice.Range(0.0, 14.0);
                return;
            case 8:
                return Clock::SetUtc(Clock::UtcNow() + std::chrono::hours(dice.Range(-9000, 9000)));
        }
    }

    // Comes back after a while, to a network that answers at once.
    void Settle() {
        delay = 0;
        Device::PretendOnline(true);
        game.Loop().Quit();
        Wait(3600);
        Start(&GameHarness::Kill);
        Play(5);
    }

    double SecondsLived() const { return SaveS::GetDouble(LIVED_KEY); }
    double SecondsPassed() const { return Now() - begin; }

private:
    static double Now() { return double(Clock::Ticks()) / Clock::ticksPerSecond; }
    static void Wait(double seconds) { Clock::Advance(std::chrono::nanoseconds(std::llround(seconds * 1e9))); }
    // A moment or a night.
    double SomeTime() { return std::pow(10, dice.Range(0.0, 4.7)); }
    static void Live(double seconds) { SaveS::SetKey(LIVED_KEY, SaveS::GetDouble(LIVED_KEY) + seconds); }

    void Play(double seconds) {
        for (; seconds > 0; seconds -= 1.0 / 60) {
            // While the game starts, nobody plays.
            if (TimeDateHandler::Instance()->timeAway.HasBegun()) Live(1.0 / 60);
            game.Run(1.0 / 60);
        }
    }
    void Leave(double seconds) {
        game.Loop().SetFocused(false);
        Wait(seconds);
        game.Loop().SetFocused(true);
    }
    void Start(void (GameHarness::*how)()) {
        (game.*how)();
        Listen();
    }
    void Listen() { DataControl::PC().OnWelcomeBack.Add(Ref<Entity>(&DataControl::PC()), Live); }

    GameHarness game{{.scene = "Peli"}};
    SeededRandom dice;
    double begin = 0, delay = 0;
    DateTime began = DateTime::UtcNow();
    double beganAt = Now();
};

TEST(TimeAway, EverySecondIsPlayedOrPaidOnce) {
    for (int seed = 1; seed <= 4; ++seed) {
        RestlessPlayer player(seed);
        for (int i = 0; i < 60; ++i) {
            player.DoSomething();
            // A slow answer may be wrong by half the time that it took, until the next one.
            ASSERT_LT(player.SecondsLived(), player.SecondsPassed() + 30) << "seed " << seed << ", step " << i;
        }
        player.Settle();
        EXPECT_NEAR(player.SecondsLived(), player.SecondsPassed(), 1) << "seed " << seed;
    }
}

}  // namespace
