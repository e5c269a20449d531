#include "tools/monkeys/Monkey.h"

#include <fmt/format.h>
#include <signal.h>
#include <unistd.h>

#include <algorithm>
#include <numeric>
#include <ranges>
#include <set>
#include <thread>
#include <tuple>

#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "core/SharedSaveData.h"
#include "core/inventory/Inventory.h"
#include "core/save/SaveS.h"
#include "economy/UpgradeControl.h"
#include "engine/app/Clock.h"
#include "engine/app/Log.h"
#include "engine/data/Types.h"
#include "engine/input/InputFeed.h"
#include "engine/objects/World.h"
#include "events/wheel/FortuneWheelSpinLoader.h"
#include "mine/Kaivos.h"
#include "mine/data/MineShopData.h"
#include "online/social/CloudDBControl.h"
#include "online/social/CloudDBSaveData.h"
#include "platform/Device.h"
#include "progression/UnlockPoints.h"
#include "progression/cards/CardsData.h"
#include "tasks/tutorial/TutorialControl.h"
#include "tasks/tutorial/TutorialSaveData.h"
#include "tools/player/Player.h"
#include "ui/effects/EfektitUI.h"
#include "ui/rewards/CoinSplash.h"
#include "world/background/BackgroundController.h"
#include "world/camera/CameraControl.h"
#include "world/visitors/OrderCharacter.h"

namespace {

constexpr int framesPerSecond = 30;
constexpr size_t deedsToTell = 12;
constexpr double longestWithoutTarget = 60;
constexpr double longestStart = 30;

// Whether the main game or an event is there and can be played.
bool IsOfEvent(const Memory::Belongings& all) {
    return all.at("planet") < 0;
}

// Rows of one list look the same to it.
std::string FaceOf(const GameHarness::Target& target) {
    std::string face = target.path;
    std::erase_if(face, [](char letter) { return letter >= '0' && letter <= '9'; });
    return face;
}

}  // namespace

const std::vector<Monkey::Trick> Monkey::tricks{
    {"tap", 60, &Monkey::TapSomething},
    {"tap anywhere", 15, &Monkey::TapAnywhere},
    {"dig", 12, &Monkey::Dig},
    {"follow lesson", 12, &Monkey::FollowLesson},
    {"lend phone", 2, &Monkey::LendPhone},
    {"change game", 3, &Monkey::ChangeGame},
    {"visit friends", 3, &Monkey::VisitFriends},
    {"drum", 8, &Monkey::Drum},
    {"swipe", 12, &Monkey::Swipe},
    {"pinch", 4, &Monkey::Pinch},
    {"key", 12, &Monkey::PressKey},
    {"wait", 12, &Monkey::Wait},
    {"go away", 3, &Monkey::GoAway},
    {"lose focus", 2, &Monkey::LoseFocus},
    {"restart", 1, &Monkey::Restart},
    {"kill", 1, &Monkey::Kill},
    {"die", 1, &Monkey::Die},
    {"set clock", 1, &Monkey::SetClock},
    {"network", 1, &Monkey::PullNetwork},
    {"turn", 1, &Monkey::TurnDevice},
};

Monkey::Monkey(int diceSeed, const std::string& folder) : folder(folder), dice(diceSeed), game(WakeUp()) {
    game.SetFrameRate(framesPerSecond);
    Device::PretendOnline(memory.online);
    lastTarget = memory.played;
    if (memory.most.empty()) return;
    AwaitGame();
    if (diesAtStart) pause();
    const Belongings found = LookIntoPurse();
    if (!found.empty()) NoteGame(found);
    if (!found.empty()) Compare(memory.least, memory.most);
    memory.least = memory.most = found;
}

Monkey::~Monkey() {
    Log::Listen(nullptr);
}

// Before the game's first moment.
StartOptions Monkey::WakeUp() {
    Log::Listen([this](Log::Level level, const std::string& text) {
        // Nobody plays an event alone.
        const bool isAlone = !memory.online && text.starts_with("no value for network time");
        if (level == Log::Level::Error && !isAlone) Report(text);
    });
    if (const std::optional<std::string> text = Files::Read(folder + "/memory.json")) {
        Reader reader("memory", Reader::Rules::Save);
        TypeOf<Memory>().Read(DataNode::Parse(*text), &memory, reader);
        Note(fmt::format("lives for the {}th time", ++memory.lives));
        dice = SeededRandom(dice.Range(0, 1 << 30) + memory.lives);
        diesAtStart = Chance(0.3);
        if (diesAtStart) DieWithin(dice.Range(0.0, 3.0));
    }
    return {.scene = "Peli", .saveFolder = folder + "/save", .width = width, .height = height};
}

void Monkey::Play(double minutes) {
    const double until = memory.played + minutes * 60;
    while (memory.played < until) PlayTrick();
}

std::string Monkey::Story() const {
    std::string story = fmt::format("{} lives, {} checks", memory.lives, memory.checks);
    for (const auto& [place, tricks] : memory.places) story += fmt::format("\n  {} tricks in {}", tricks, place);
    return story;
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
        RememberPurse();
        RememberPlace();
    } catch (const std::exception& error) {
        // The monkey may have found the way out.
        if (!game.Loop().IsOver()) Report(error.what());
        Note("starts the game again");
        game.Restart();
    }
}

void Monkey::Run(double seconds) {
    game.Run(seconds);
    memory.played += seconds;
}

void Monkey::Note(const std::string& deed) {
    std::vector<std::string>& deeds = memory.deeds;
    deeds.push_back(
        fmt::format("{:02.0f}:{:04.1f} {}", std::floor(memory.played / 60), std::fmod(memory.played, 60), deed));
    Log::Info("Monkey: {}", deeds.back());
    if (deeds.size() > deedsToTell) deeds.erase(deeds.begin());
}

void Monkey::Report(const std::string& fault) {
    ++memory.faults;
    if (++told[fault] > 1) return;
    fmt::print("\nFAULT: {}\n  after {}\n", fault, fmt::join(memory.deeds, "\n        "));
    std::fflush(stdout);
}

Vector2 Monkey::Anywhere() {
    return {dice.Range(0.f, float(width)), dice.Range(0.f, float(height))};
}

// -- tricks --

// Mostly what is new to it.
void Monkey::TapSomething() {
    const std::vector<GameHarness::Target> targets = game.Look();
    if (targets.empty()) return;
    lastTarget = memory.played;
    GameHarness::Target target = targets[dice.Range(0, int(targets.size()))];
    if (Chance(0.6)) {
        target = *std::ranges::min_element(
            targets, {}, [this](const GameHarness::Target& seen) { return memory.faces[FaceOf(seen)]; });
    }
    ++memory.faces[FaceOf(target)];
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
    if (!PeliControl::CanPlay()) return;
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

// To somebody who wants to see the next planet. Often he finds that another one has dug to this one's last level for
// him: the monkey hasn't got weeks.
void Monkey::LendPhone() {
    Turn(720, 1280);
    AwaitGame();
    if (PeliControl::IsEvent) return;
    if (Chance(0.4) && PeliControl::CanPlay()) {
        const int last = DataControl::PC().NextPrestigeLevel();
        Note(fmt::format("  and is led to level {}", last));
        DataControl::Kaivos().SetMineLevel(last);
    }
    const double minutes = dice.Range(0.5, 4.0);
    Journal journal;
    Player(Habits::Kinds().at("keen"), journal, game).PlayFor(minutes);
    game.SetFrameRate(framesPerSecond);
    memory.played += minutes * 60;
    lastTarget = memory.played;
    Settle();
}

// Into the event that is on, or back.
void Monkey::ChangeGame() {
    if (!PeliControl::CanPlay() || !(PeliControl::IsEvent || DataControl::UnlockPoints().gameEvents.IsUnlocked()))
        return;
    Settle();
    (void)DataControl::PC().LoadEventAsync(!PeliControl::IsEvent);
    if (Chance(0.5)) Run(dice.Range(0.0, 3.0));
}

// Sends his consultant to one of his friends, or to nobody, whether he is at home or not. The one next door comes, too.
void Monkey::VisitFriends() {
    if (!PeliControl::CanPlay()) return;
    CloudDBControl::SetEnabled(true);
    if (memory.online && Chance(0.5)) Player::ComeFromNextDoor(1);
    const std::vector<SocialUser> asking = CloudDBControl::Instance()->RequestsReceived();
    for (const SocialUser& user : asking) (void)CloudDBControl::AcceptRequest(user.userID);
    const std::vector<SocialUser> friends = CloudDBControl::LocalData().friends.All();
    const size_t host = dice.Range(0, int(friends.size()) + 1);
    (void)CloudDBControl::SendConsultant(host < friends.size() ? friends[host].userID : "");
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
    game.Loop().SetFocused(false);
    const Belongings before = LookIntoPurse();
    game.Pass(hours);
    memory.away += hours * 3600;
    CheckPurse(before);
}

// What phones do for a call, a notice or the list of apps: in any order, and not always both.
void Monkey::LoseFocus() {
    GameLoop& loop = game.Loop();
    const bool also = Chance(0.5);
    loop.SetFocused(false);
    if (also) loop.SetPaused(true);
    const Belongings before = LookIntoPurse();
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

// The phone needs the room, also in the middle of a start.
void Monkey::Kill() {
    game.Kill();
    while (Chance(0.3)) {
        Run(dice.Range(0.0, 2.0));
        game.Kill();
    }
    AwaitGame();
    if (!PeliControl::CanPlay() || memory.most.empty()) return;
    Compare(memory.least, memory.most);
}

// The battery is empty: at once, or while the game saves because the player leaves.
void Monkey::Die() {
    RememberPurse();
    game.KeepTime();
    const bool isLeaving = Chance(0.7);
    DieWithin(isLeaving ? dice.Range(0.0, 0.1) : 0);
    if (isLeaving) game.Loop().SetFocused(false);
    pause();
}

void Monkey::DieWithin(double seconds) {
    Files::Write(folder + "/memory.json", TypeOf<Memory>().Write(&memory).ToJson());
    std::thread([seconds] {
        std::this_thread::sleep_for(std::chrono::duration<double>(seconds));
        kill(getpid(), SIGKILL);
    }).detach();
}

void Monkey::SetClock() {
    const double hours = dice.Range(-1.0, 1.0) * std::pow(10, dice.Range(0.0, 3.5));
    Note(fmt::format("  by {:.1f} hours", hours));
    // The settings are another app; but it may also be the network that puts the clock right.
    if (Chance(0.7)) {
        game.Loop().SetFocused(false);
        const Belongings before = LookIntoPurse();
        game.ChangeClock(hours);
        game.Loop().SetFocused(true);
        CheckPurse(before);
    } else {
        game.ChangeClock(hours);
    }
}

void Monkey::PullNetwork() {
    memory.online = !memory.online || Chance(0.5);
    Note(memory.online ? "  on" : "  off");
    Device::PretendOnline(memory.online);
}

void Monkey::TurnDevice() {
    static const std::vector<std::pair<int, int>> sizes{{720, 1280}, {720, 1560}, {960, 1280}, {540, 960}, {1280, 720}};
    const auto [newWidth, newHeight] = sizes[dice.Range(0, int(sizes.size()))];
    Note(fmt::format("  {} x {}", newWidth, newHeight));
    Turn(newWidth, newHeight);
    game.SetBars(Chance(0.5) ? 60 : 0, Chance(0.5) ? 40 : 0);
}

void Monkey::Turn(int newWidth, int newHeight) {
    width = newWidth;
    height = newHeight;
    game.Resize(width, height);
}

// -- what must hold --

Monkey::Belongings Monkey::LookIntoPurse() {
    Belongings all;
    if (!PeliControl::CanPlay()) return all;
    // What the wheel has drawn is his while it still turns: paid after a restart it would look like a present.
    if (const auto& wheel = BackgroundController::Instance()->WheelSpinLoader()) wheel->PayPrize();
    // So is what flies to its counter: any save may count it.
    CoinSplash::CreditPending();
    EfektitUI::CreditPending();
    const Inventory& inventory = DataControl::Inventory();
    all["planet"] = PeliControl::IsEvent ? -double(DataControl::SharedSave()->activeEvent)
                                         : DataControl::PC().Planet() + 1000 * DataControl::PC().GalaxyNumber();
    all["level"] = DataControl::PC().MineLevel();
    for (RewardType type : {RewardType::coins, RewardType::diamonds, RewardType::elixir, RewardType::powerPoint,
                            RewardType::galaxyBrain, RewardType::employee, RewardType::liekkipoints})
        all[std::string(EnumName(type))] = inventory.HaeInventoryMaara(type);
    if (PeliControl::IsEvent) {
        all["gold"] = inventory.Gold();
        all["eventKey"] = inventory.EventKeys();
        all["pickaxe"] = inventory.CommonPickaxes();
    }
    all["coins"] += SaveS::GetBigDouble("WelcomeBackCoins");  // which wait in a window
    for (const Rajahde& explosive : DataControl::MineShopData().kaivosBoostit)
        all[fmt::format("explosives {}", explosive.ID)] = inventory.BoostCount(explosive.ID);
    for (const Card& card : DataControl::CardsData().cards)
        all[fmt::format("kortti {}", card.ID)] = inventory.GetCardCount(card.ID);
    for (size_t kind = 0; kind < inventory.Timewarps().size(); ++kind)
        all[fmt::format("timeWarp {}", kind)] = inventory.Timewarps()[kind];
    const auto add = [&](const RewardHolder& reward) {
        const std::string kind(EnumName(reward.tyyppi));
        for (const std::string& name : {kind, fmt::format("{} {}", kind, reward.alatyyppi)})
            if (all.contains(name)) all[name] += reward.maara;
    };
    // And what lies in a chest, from which the next thing comes out by itself, and what a customer holds out to him.
    for (const Chest& chest : inventory.Chests())
        std::ranges::for_each(chest.rewards | std::views::drop(chest.claimedRewards), add);
    if (const std::optional<RewardHolder> reward = OrderCharacter::Unclaimed()) add(*reward);
    // A lesson may bring the first ones at any start.
    if (!PeliControl::IsEvent && TutorialControl::SaveData()->TimeWarpTutorialState == 0) all.erase("timeWarp 0");
    all["income"] = UpgradeControl::Instance()->CalculateCPS();
    // Somebody is out shopping for him.
    if (UpgradeControl::Instance()->AutobuyTimeLeft() > 0) all.erase("coins");
    return all;
}

// Whether he still has what he had, and no more than the mine can have brought meanwhile.
void Monkey::Compare(const Belongings& least, const Belongings& most) {
    const Belongings now = LookIntoPurse();
    const BigDouble planet = now.at("planet");
    if (planet >= 0 && planet < least.at("planet")) Report("back on an earlier planet");
    if (planet != least.at("planet") || planet != most.at("planet")) return;  // he was on his way
    ++memory.checks;
    // The mine goes on without him.
    static const std::set<std::string> growing{"level",        "coins", "powerPoint", "employee",
                                               "liekkipoints", "gold",  "pickaxe"};
    // Before ice or a boss the mine pays more while nobody looks: whole cartfuls instead of single ores.
    const BigDouble income = BigDouble::Max(now.at("income"), most.at("income")) * (memory.away + 600) * 4 *
                             std::max(UpgradeControl::Instance()->multioremineCap, 1);
    // Sums of coins aren't exact.
    constexpr double tolerance = 1e-9;
    for (const auto& [what, amount] : now) {
        if (what == "income" || what == "planet" || !least.contains(what) || !most.contains(what)) continue;
        const BigDouble &low = least.at(what), &high = most.at(what);
        // A purchase is saved at once, and coins go on coming in.
        const BigDouble earnedSince = what == "coins" ? now.at("income") * 60 : 0;
        if (amount + earnedSince < low * (1 - tolerance))
            Report(
                fmt::format("lost while nobody played: {} of {} {}", (low - amount).ToString(), low.ToString(), what));
        const bool isPaid = what == "coins" ? amount <= high + income : growing.contains(what);
        if (amount > high * (1 + tolerance) && !isPaid)
            Report(fmt::format("for nothing: {} {} more than {}", (amount - high).ToString(), what, high.ToString()));
    }
    if (memory.online) memory.away = 0;
}

void Monkey::AwaitGame() {
    for (double waited = 0; !PeliControl::CanPlay(); waited += 0.1) {
        if (waited > longestStart) return Report("the game doesn't start");
        Run(0.1);
    }
}

void Monkey::CheckPurse(const Belongings& before) {
    if (before.empty()) return;
    AwaitGame();
    if (!PeliControl::CanPlay()) return;
    Compare(before, before);
    memory.least = memory.most = before;
}

Monkey::Belongings Monkey::Settle() {
    game.Loop().SetFocused(false);
    const Belongings now = LookIntoPurse();
    game.Loop().SetFocused(true);
    if (!now.empty()) memory.least = memory.most = now;
    return now;
}

void Monkey::NoteGame(const Belongings& now) {
    if (memory.most.empty() || IsOfEvent(memory.most) == IsOfEvent(now)) return;
    std::swap(memory.least, memory.leastElsewhere);
    std::swap(memory.most, memory.mostElsewhere);
    if (!memory.most.empty()) {
        // Both games pay with the same diamonds, and time went on there.
        for (Belongings* had : {&memory.least, &memory.most}) {
            std::erase_if(*had,
                          [](const auto& one) { return one.first == "diamonds" || one.first.starts_with("timeWarp"); });
        }
        memory.most["coins"] = 1e300;
        if (IsOfEvent(now)) memory.least["pickaxe"] = 0;  // it may have dug already
        Compare(memory.least, memory.most);
    }
    Settle();
}

void Monkey::RememberPurse() {
    const Belongings now = LookIntoPurse();
    if (now.empty()) return;
    NoteGame(now);
    Belongings &least = memory.least, &most = memory.most;
    if (most.empty() || most.at("planet") != now.at("planet")) Settle();
    for (const auto& [what, amount] : now) {
        least[what] = least.contains(what) ? std::min(least[what], amount) : 0;
        most[what] = std::max(most[what], amount);
    }
    if (!now.contains("coins")) least["coins"] = 0;
}

void Monkey::RememberPlace() {
    if (!PeliControl::CanPlay()) return;
    const PeliControl& pc = DataControl::PC();
    if (PeliControl::IsEvent) ++memory.places["an event"];
    ++memory.places[fmt::format("galaxy {} planet {}", pc.GalaxyNumber(), pc.Planet())];
    if (pc.windowState != WindowType::nothing) {
        ++memory.places[fmt::format("window {}", EnumName(pc.windowState))];
    } else if (pc.IsCarMinigameActive()) {
        ++memory.places["the flying car"];
    } else if (pc.paikkatila == Paikkatilat::Kartta) {
        ++memory.places["the map"];
    } else {
        ++memory.places[fmt::format("spot {}", EnumName(SwipePoint(CameraControl::Instance()->nSwipePaikka)))];
    }
}

void Monkey::CheckThatItGoesOn() {
    // On the slope any place will do.
    if (PeliControl::CanPlay() && DataControl::PC().IsCarMinigameActive()) lastTarget = memory.played;
    if (memory.played - lastTarget > longestWithoutTarget && !game.Look().empty()) lastTarget = memory.played;
    if (memory.played - lastTarget > longestWithoutTarget) {
        Report("nothing can be tapped for a minute");
        lastTarget = memory.played;
    }
    for (const auto& [what, amount] : LookIntoPurse()) {
        if ((amount < 0 && what != "planet") || amount.IsNaN()) Report(fmt::format("{} {}", amount.ToString(), what));
    }
}
