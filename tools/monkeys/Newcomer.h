#pragma once

#include <set>
#include <string>
#include <vector>

#include "engine/data/Fields.h"
#include "engine/numbers/Random.h"
#include "tasks/tutorial/TutorialStep.h"
#include "tests/GameHarness.h"

// Somebody who has just got the game, taps what lies before him, the rock most of all, and reads nothing. He listens to
// some lessons or to none, quits now and then in the middle of one or stays away for up to an hour, and has had enough
// after some minutes.
//
// Whatever he did, there must be something for him to do then, his miners must have earned something when he is back,
// and once he does what he is told he must come on.
class Newcomer {
public:
    // What became of him.
    struct Story {
        int level = 0;                             // to which he had come when he had enough
        TutorialStep lesson = TutorialStep::none;  // in which he stood then, if any
        bool hasMiner = false, hasTask = false, knowsPit = false;
        double minutesToRead = 0;               // that it took him from there to come on, once he read; 0 if he didn't
        std::vector<TutorialStep> neverLearnt;  // the first lessons that he still hadn't had by then
        std::set<std::string> faults;
        FIELDS(level, lesson, hasMiner, hasTask, knowsPit, minutesToRead, neverLearnt, faults)
    };
    explicit Newcomer(int luck);
    ~Newcomer();
    Story Play();

private:
    void Moment();
    void TapRock();
    void TapSomething();
    void Listen();
    void Leave();
    void Run(double seconds);
    bool Chance(double probability) { return dice.Value() < probability; }

    void ComeOn();
    void CheckTask();
    void CheckPay();

    SeededRandom dice;
    double curiosity, attention, tapsASecond;
    double played = 0;  // seconds
    Story story;
    GameHarness game;
};

// So many of them, the first by these dice and each by his own. Tells how far they came and what was wrong, and says
// whether anything was.
bool MeetNewcomers(int count, int firstDice);
