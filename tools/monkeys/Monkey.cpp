#include "tools/monkeys/Monkey.h"

#include <fmt/format.h>

#include <algorithm>
#include <numeric>
#include <tuple>

#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "core/inventory/Inventory.h"
#include "economy/UpgradeControl.h"
#include "engine/app/Clock.h"
#include "engine/app/Log.h"
#include "engine/input/InputFeed.h"
#include "engine/objects/World.h"
#include "foundation/NetworkTime.h"
#include "mine/data/MineShopData.h"
#include "platform/Device.h"
#include "progression/cards/CardsData.h"
#include "tasks/tutorial/TutorialControl.h"

namespace {

constexpr int framesPerSecond = 30;
constexpr size_t deedsToTell = 12;
constexpr double longestWithoutTarget = 60;

// Whether the main game is there and can be played.
bool IsPlayed() {
    Ref<PeliControl> game = World::Find<PeliControl>();
    return game && game->LateInited() && !PeliControl::IsEvent;
}

}  // namespace

const std::vector<Monkey::Trick> Monkey::tricks{
    {"tap", 60, &Monkey::TapSomething},
    {"tap anywhere", 15, &Monkey::TapAnywhere},
    {"dig", 12, &Monkey::Dig},
    {"follow lesson", 12, &Monkey::FollowLesson},
    {"drum", 8, &Monkey::Drum},
    {"swipe", 12, &Monkey::Swipe},
    {"pinch", 4, &Monkey::Pinch},
    {"key", 12, &Monkey::PressKey},
    {"wait", 12, &Monkey::Wait},
    {"go away", 3, &Monkey::GoAway},
    {"lose focus", 2, &Monkey::LoseFocus},
    {"restart", 1, &Monkey::Restart},
    {"die", 1, &Monkey::Die},
    {"set clock", 1, &Monkey::SetClock},
    {"network", 1, &Monkey::PullNetwork},
    {"turn", 1, &Monkey::TurnDevice},
};

Monkey::Monkey(int diceSeed, const std::string& saveFolder)
    : dice(diceSeed), game({.scene = "Peli", .saveFolder = saveFolder, .width = 720, .height = 1280}) {
    game.SetFrameRate(framesPerSecond);
    Log::Listen([this](Log::Level level, const std::string& text) {
        if (level == Log::Level::Error) Report(text);
    });
    // The network knows the true time, whatever the device's clock says.
    NetworkTime::PretendAnswers([this] {
        if (online) return Done(DateTime::UtcNow() - clockIsAheadBy);
        Task<DateTime> none;
        none.Fail("the monkey has pulled the plug");
        return none;
    });
}

Monkey::~Monkey() {
    Log::Listen(nullptr);
}

void Monkey::Play(double minutes) {
    while (played < minutes * 60) PlayTrick();
}

std::string Monkey::Place() const {
    if (!IsPlayed()) return "on its way";
    const PeliControl& pc = DataControl::PC();
    return fmt::format("{} checks, galaxy {}, planet {}, level {}, lesson {}", checks, pc.GalaxyNumber(), pc.Planet(),
                       pc.MineLevel(), TutorialControl::Suoritettava());
}

void Monkey::PlayTrick() {
    const int all = std::accumulate(tricks.begin(), tricks.end(), 0,
                                    [](int sum, const Trick& trick) { return sum + trick.weight; });
    int drawn = dice.Range(0, all);
    const Trick* trick = tricks.data();
    while (drawn >= trick->weight) drawn -= (trick++)->weight;
    Note(trick->name);
    try {
        (this->*trick->play)();
        // Hurried fingers don't wait for what they have done.
        Run(Chance(0.5) ? 0 : dice.Range(0.0, 1.5));
        CheckThatItGoesOn();
    } catch (const std::exception& error) {
        // The monkey may have found the way out.
        if (!game.Loop().IsOver()) Report(error.what());
        Note("starts the game again");
        game.Restart();
    }
}

void Monkey::Run(double seconds) {
    game.Run(seconds);
    played += seconds;
}

void Monkey::Note(const std::string& deed) {
    deeds.push_back(fmt::format("{:02.0f}:{:04.1f} {}", std::floor(played / 60), std::fmod(played, 60), deed));
    Log::Info("Monkey: {}", deeds.back());
    if (deeds.size() > deedsToTell) deeds.pop_front();
}

void Monkey::Report(const std::string& fault) {
    ++faults;
    if (++told[fault] > 1) return;
    fmt::print("\nFAULT: {}\n  after {}\n", fault, fmt::join(deeds, "\n        "));
    std::fflush(stdout);
}

Vector2 Monkey::Anywhere() {
    return {dice.Range(0.f, float(width)), dice.Range(0.f, float(height))};
}

// -- tricks --

void Monkey::TapSomething() {
    const std::vector<GameHarness::Target> targets = game.Look();
    if (targets.empty()) return;
    lastTarget = played;
    const GameHarness::Target& target = targets[dice.Range(0, int(targets.size()))];
    Note("  " + target.path);
    game.TapAt(target.point);
}

void Monkey::TapAnywhere() {
    game.TapAt(Anywhere());
}

// Where the ore lies while the mine is in view.
void Monkey::Dig() {
    for (int i = dice.Range(5, 60); i > 0; --i) game.TapAt({width * 0.5f, height * 0.58f});
}

// By accident it does what the tutorial's finger shows: else it would never see more than the first minutes.
void Monkey::FollowLesson() {
    if (!IsPlayed()) return;
    const TutorialPointer::Aim aim = TutorialControl::Instance()->Aim();
    if (aim.way == TutorialPointer::Way::swipe) {
        const float from = float(width) * (aim.swipesRight ? 0.2f : 0.8f);
        game.Swipe({from, height * 0.6f}, {float(width) - from, height * 0.6f});
    } else if (aim.object) {
        for (const GameHarness::Target& target : game.Look()) {
            if (target.path.ends_with(aim.object->Path())) game.TapAt(target.point);
        }
    }
}

// Several fingers, which come down and go up as they like.
void Monkey::Drum() {
    const Vector2 middle = Anywhere();
    for (int i = dice.Range(5, 40); i > 0; --i) {
        const Vector2 place = middle + Vector2{dice.Range(-80.f, 80.f), dice.Range(-80.f, 80.f)};
        const int finger = dice.Range(1, 5);
        Chance(0.5) ? InputFeed::Press(finger, place) : InputFeed::Release(finger, place);
        if (Chance(0.7)) Run(1.0 / framesPerSecond);
    }
    for (int finger = 1; finger < 5; ++finger) InputFeed::Release(finger, middle);
}

void Monkey::Swipe() {
    game.Swipe(Anywhere(), Anywhere(), dice.Range(0.03, 0.8));
}

void Monkey::Pinch() {
    const Vector2 middle = Anywhere();
    const float from = dice.Range(10.f, 500.f), to = dice.Range(10.f, 500.f);
    for (int step = 0; step <= 10; ++step) {
        const Vector2 reach{std::lerp(from, to, float(step) / 10), 0};
        for (int finger : {1, 2}) {
            const Vector2 place = finger == 1 ? middle + reach : middle - reach;
            step ? InputFeed::Move(finger, place) : InputFeed::Press(finger, place);
        }
        Run(1.0 / framesPerSecond);
    }
    for (int finger : {1, 2}) InputFeed::Release(finger, middle);
    InputFeed::TurnWheel({0, dice.Range(-3.f, 3.f)});
}

void Monkey::PressKey() {
    if (Input::TakesText()) game.Type(Chance(0.5) ? "Ää 你好 <b>%s{}\\\"" : std::string(dice.Range(1, 60), '9'));
    game.Press(Chance(0.8) ? Key::Escape : Key(dice.Range(1, int(Key::F12) + 1)));
}

void Monkey::Wait() {
    Run(dice.Range(1.0, 15.0));
}

// From a second to days.
void Monkey::GoAway() {
    const double hours = std::pow(10, dice.Range(-3.5, 2.0));
    Note(fmt::format("  for {:.3f} hours", hours));
    if (Chance(0.3)) InputFeed::Press(1, Anywhere());  // with a finger on the screen
    const Belongings before = LookIntoPurse();
    game.Pass(hours);
    CheckPurse(before);
}

// What phones do for a call, a notice or the list of apps: in any order, and not always both.
void Monkey::LoseFocus() {
    GameLoop& loop = game.Loop();
    const Belongings before = LookIntoPurse();
    const bool also = Chance(0.5);
    loop.SetFocused(false);
    if (also) loop.SetPaused(true);
    Clock::Advance(std::chrono::milliseconds(dice.Range(0, 5000)));
    loop.SetFocused(true);
    if (also) loop.SetPaused(false);
    Run(1.0 / framesPerSecond);
    CheckPurse(before);
}

void Monkey::Restart() {
    const bool isQuit = Chance(0.5);
    GameLoop& loop = game.Loop();
    if (isQuit) {
        loop.Quit();
    } else {
        loop.SetFocused(false);
        loop.SetPaused(true);
    }
    const Belongings before = LookIntoPurse();
    Note(isQuit ? "  quits" : "  is swept away");
    game.Kill();
    CheckPurse(before);
}

// While it plays, or in the middle of a start.
void Monkey::Die() {
    game.Kill();
    while (Chance(0.3)) {
        Run(dice.Range(0.0, 2.0));
        game.Kill();
    }
}

void Monkey::SetClock() {
    const double hours =
        Chance(0.3) ? -clockIsAheadBy / 3600 : dice.Range(-1.0, 1.0) * std::pow(10, dice.Range(0.0, 3.5));
    Note(fmt::format("  by {:.1f} hours", hours));
    clockIsAheadBy += std::round(hours * 3600);
    const auto change = std::chrono::seconds(std::llround(hours * 3600));
    if (Chance(0.7)) game.Loop().SetFocused(false);  // the settings are another app
    const Belongings before = LookIntoPurse();
    Clock::SetUtc(Clock::UtcNow() + change);
    game.Loop().SetFocused(true);
    CheckPurse(before);
}

void Monkey::PullNetwork() {
    online = !online || Chance(0.5);
    Note(online ? "  on" : "  off");
    Device::PretendOnline(online);
}

void Monkey::TurnDevice() {
    static const std::vector<std::pair<int, int>> sizes{{720, 1280}, {720, 1560}, {960, 1280}, {540, 960}, {1280, 720}};
    std::tie(width, height) = sizes[dice.Range(0, int(sizes.size()))];
    Note(fmt::format("  {} x {}", width, height));
    game.Resize(width, height);
    game.SetBars(Chance(0.5) ? 60 : 0, Chance(0.5) ? 40 : 0);
}

// -- what must hold --

Monkey::Belongings Monkey::LookIntoPurse() {
    Belongings all;
    if (!IsPlayed()) return all;
    const Inventory& inventory = DataControl::Inventory();
    all["planet"] = DataControl::PC().Planet() + 1000 * DataControl::PC().GalaxyNumber();
    all["level"] = DataControl::PC().MineLevel();
    for (RewardType type : {RewardType::coins, RewardType::diamonds, RewardType::elixir, RewardType::powerPoint,
                            RewardType::galaxyBrain, RewardType::employee, RewardType::liekkipoints})
        all[std::string(EnumName(type))] = inventory.HaeInventoryMaara(type);
    for (const Rajahde& explosive : DataControl::MineShopData().kaivosBoostit)
        all[fmt::format("explosive {}", explosive.ID)] = inventory.BoostCount(explosive.ID);
    for (const Card& card : DataControl::CardsData().cards)
        all[fmt::format("card {}", card.ID)] = inventory.GetCardCount(card.ID);
    for (size_t kind = 0; kind < inventory.Timewarps().size(); ++kind)
        all[fmt::format("time warp {}", kind)] = inventory.Timewarps()[kind];
    // Somebody is out shopping for him.
    if (UpgradeControl::Instance()->AutobuyTimeLeft() > 0) all.erase("coins");
    return all;
}

void Monkey::CheckPurse(const Belongings& before) {
    if (before.empty()) return;
    const double longestStart = 30;
    for (double waited = 0; !IsPlayed(); waited += 0.1) {
        if (waited > longestStart) return Report("the game doesn't start");
        Run(0.1);
    }
    Belongings after = LookIntoPurse();
    if (after["planet"] != before.at("planet")) return;  // he was on his way
    ++checks;
    for (const auto& [what, amount] : before) {
        if (!after.contains(what)) continue;
        // Sums of coins aren't exact.
        if (after[what] < amount * (1 - 1e-9))
            Report(fmt::format("lost while nobody played: {} of {} {}", (amount - after[what]).ToString(),
                               amount.ToString(), what));
    }
}

void Monkey::CheckThatItGoesOn() {
    // On the slope any place will do.
    if (IsPlayed() && DataControl::PC().IsCarMinigameActive()) lastTarget = played;
    if (played - lastTarget > longestWithoutTarget && !game.Look().empty()) lastTarget = played;
    if (played - lastTarget > longestWithoutTarget) {
        Report("nothing can be tapped for a minute");
        lastTarget = played;
    }
    for (const auto& [what, amount] : LookIntoPurse()) {
        if (amount < 0 || amount.IsNaN()) Report(fmt::format("{} {}", amount.ToString(), what));
    }
}
