#include "tools/monkeys/Newcomer.h"

#include <fmt/format.h>
#include <fmt/ranges.h>

#include <algorithm>
#include <cmath>
#include <map>

#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "core/WindowType.h"
#include "core/inventory/Inventory.h"
#include "core/save/SaveS.h"
#include "engine/app/Log.h"
#include "engine/audio/Audio.h"
#include "engine/data/Types.h"
#include "mine/Kaivos.h"
#include "mine/data/MineUpgradeData.h"
#include "tasks/TaskController.h"
#include "tasks/tutorial/TutorialControl.h"
#include "tasks/tutorial/TutorialData.h"
#include "tests/tasks/tutorial/FollowFinger.h"
#include "tools/player/Crowd.h"
#include "tools/player/Player.h"

namespace {

constexpr int framesPerSecond = 15;
constexpr double leavesInLesson = 0.004;  // with each tap
// Where he knows his way, and how many minutes of reading may pass until then.
constexpr int levelToReach = 10;
constexpr double longestWayThere = 15;

bool HasMiner() {
    return DataControl::Kaivos().mineUpgrades.at(1)->Level() > 0;
}

bool KnowsPit() {
    return TutorialControl::OnkoSuoritettuKohta(TutorialStep::pitRewards);
}

// With those that still wait in a window.
BigDouble Coins() {
    return DataControl::Inventory().Coins() + SaveS::GetBigDouble("WelcomeBackCoins");
}

}  // namespace

Newcomer::Newcomer(int luck)
    : dice(luck),
      curiosity(dice.Range(0.05, 0.4)),
      attention(Chance(0.3) ? 0 : dice.Range(0.0, 0.5)),
      tapsASecond(dice.Range(1.5, 5.0)),
      // As for most players there is somebody who would like to know how he plays. Nobody answers there.
      game({.scene = "Peli", .settings = {{"makers", "http://127.0.0.1:9"}}, .width = 720, .height = 1280}) {
    Log::Listen([this](Log::Level level, const std::string& text) {
        if (level == Log::Level::Error) story.faults.insert(text);
    });
    game.SetFrameRate(framesPerSecond);
    game.SetDice(luck);
    Audio::Close();  // as for the player of code
}

Newcomer::~Newcomer() {
    Log::Listen(nullptr);
}

Newcomer::Story Newcomer::Play() {
    const double patience = dice.Range(3.0, 9.0) * 60;
    while (played < patience || !PeliControl::CanPlay()) Moment();
    story.level = DataControl::PC().MineLevel();
    story.lesson = TutorialControl::Suoritettava();
    story.hasMiner = HasMiner();
    story.hasTask = TaskController::Instance()->GetCurrentMainTask() != nullptr;
    story.knowsPit = KnowsPit();
    CheckTask();
    if (Chance(0.5)) CheckPay();  // the others read on at once
    ComeOn();
    CheckTask();
    CheckPay();
    return std::move(story);
}

void Newcomer::Run(double seconds) {
    game.Run(seconds);
    played += seconds;
}

void Newcomer::Moment() {
    try {
        const bool canPlay = PeliControl::CanPlay();
        const bool isInLesson = canPlay && TutorialControl::IsTutorialUIActive();
        const bool isElsewhere = canPlay && DataControl::PC().IsAnyWindowOrUIActive(WindowType::mining);
        if (isInLesson && Chance(leavesInLesson)) {
            Leave();
        } else if (isInLesson && Chance(attention)) {
            Listen();
        } else if (isElsewhere || Chance(curiosity)) {
            TapSomething();
        } else {
            TapRock();
        }
        Run(1 / tapsASecond);
    } catch (const std::exception& error) {
        // He may have found the way out.
        if (!game.Loop().IsOver()) story.faults.insert(error.what());
        game.Restart();
    }
}

void Newcomer::TapRock() {
    game.TapAt({360 + dice.Range(-70.f, 70.f), 840 + dice.Range(-70.f, 70.f)});
}

// The cross is the one thing that everybody knows.
void Newcomer::TapSomething() {
    const std::vector<GameHarness::Target> targets = game.Look();
    if (targets.empty()) return;
    const auto isCross = [](const GameHarness::Target& target) { return target.path.ends_with("/Close"); };
    const auto cross = std::ranges::find_if(targets, isCross);
    const bool hasSeenEnough = cross != targets.end() && Chance(0.3);
    game.TapAt(hasSeenEnough ? cross->point : targets[dice.Range(0, int(targets.size()))].point);
}

void Newcomer::Listen() {
    try {
        FollowFinger(game);
    } catch (const std::exception&) {
        // Something covers it, or it is still on its way.
    }
}

void Newcomer::Leave() {
    if (Chance(0.5)) {
        game.Pass(std::pow(10, dice.Range(-3.0, 0.0)));
    } else if (Chance(0.5)) {
        game.Restart();
    } else {
        game.Kill();
    }
}

// -- what must hold --

void Newcomer::ComeOn() {
    const PeliControl& pc = DataControl::PC();
    Journal journal;
    Player reader(Habits::Kinds().at("casual"), journal, game);
    const auto isThere = [&] { return pc.MineLevel() >= levelToReach; };
    for (; story.minutesToRead < longestWayThere && !isThere(); story.minutesToRead += 0.25) reader.PlayFor(0.25);
    for (const TutorialRyhma& group : TutorialData::Instance().ryhmat) {
        for (const TutorialTapahtuma& step : group.tapahtumat) {
            const bool isOfFirst = step.tag <= TutorialStep::buyIndustry;
            if (isOfFirst && !TutorialControl::OnkoSuoritettuKohta(step.tag)) story.neverLearnt.push_back(step.tag);
        }
    }
    if (isThere()) return;
    story.minutesToRead = 0;
    story.faults.insert(fmt::format("doesn't come on from level {}, step {}", pc.MineLevel(),
                                    EnumName(TutorialControl::Suoritettava())));
}

void Newcomer::CheckTask() {
    const bool hasHeardOfTasks = TutorialControl::OnkoSuoritettuKohta(TutorialStep::firstTask);
    if (hasHeardOfTasks && !TaskController::Instance()->GetCurrentMainTask()) story.faults.insert("has nothing to do");
}

void Newcomer::CheckPay() {
    if (!HasMiner() || !KnowsPit()) return;
    const BigDouble before = Coins();
    game.Pass(1);
    while (!PeliControl::CanPlay()) Run(0.5);
    Run(1);
    if (Coins() <= before) story.faults.insert("isn't paid for an hour away");
}

// -- many of them --

bool MeetNewcomers(int count, int firstDice) {
    const std::vector<std::string> told = PlayTogether(count, [=](std::size_t number) {
        const Newcomer::Story story = Newcomer(firstDice + int(number)).Play();
        return TypeOf<Newcomer::Story>().Write(&story).ToJson();
    });
    std::map<int, int> stopped;
    std::map<TutorialStep, int> stoppedInLesson, neverLearnt;
    std::map<std::string, std::vector<int>> faults;
    std::vector<double> minutes;
    int withMiner = 0, withTask = 0, withPit = 0;
    for (std::size_t number = 0; number < told.size(); ++number) {
        Newcomer::Story story;
        Reader reader("newcomer", Reader::Rules::Save);
        TypeOf<Newcomer::Story>().Read(DataNode::Parse(told[number]), &story, reader);
        ++stopped[story.level];
        if (story.lesson != TutorialStep::none) ++stoppedInLesson[story.lesson];
        withMiner += story.hasMiner;
        withTask += story.hasTask;
        withPit += story.knowsPit;
        if (story.minutesToRead > 0) minutes.push_back(story.minutesToRead);
        for (const TutorialStep step : story.neverLearnt) ++neverLearnt[step];
        for (const std::string& fault : story.faults) faults[fault].push_back(firstDice + int(number));
    }
    fmt::print("{} newcomers, {} with a miner, {} with a task and {} who know the pit, had enough\n", count, withMiner,
               withTask, withPit);
    for (const auto& [level, people] : stopped) fmt::print("{:>5} on level {}\n", people, level);
    for (const auto& [step, people] : stoppedInLesson) fmt::print("{:>5} in lesson {}\n", people, EnumName(step));
    std::ranges::sort(minutes);
    if (!minutes.empty())
        fmt::print("{} came on to level {} once they read, half of them in {} minutes\n", minutes.size(), levelToReach,
                   minutes[minutes.size() / 2]);
    for (const auto& [step, people] : neverLearnt) fmt::print("{:>5} never had lesson {}\n", people, EnumName(step));
    for (const auto& [fault, dice] : faults) fmt::print("\nFAULT: {}\n  by dice {}\n", fault, fmt::join(dice, " "));
    return !faults.empty();
}
