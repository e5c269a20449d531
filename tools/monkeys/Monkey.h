#pragma once

#include <deque>
#include <map>
#include <string>
#include <vector>

#include "engine/numbers/BigDouble.h"
#include "engine/numbers/Random.h"
#include "tests/GameHarness.h"

// Has the phone in its hands and no idea what it is: taps, swipes, writes, goes away, turns the device, sets its clock,
// pulls out the network and lets the battery die. By the same dice it does the same again.
//
// What must never happen, whatever it does: an error in the log, a game that stands still, a screen on which nothing
// can be tapped for a minute, and a player who owns less after a restart or a time away than before.
class Monkey {
public:
    // It plays in that folder.
    Monkey(int dice, const std::string& saveFolder);
    ~Monkey();

    void Play(double minutes);
    // How often something went wrong. Each thing is told once, with what led to it.
    int Faults() const { return faults; }
    // Where it has come to.
    std::string Place() const;
    void Picture(const std::string& file) { game.Picture(file); }

private:
    struct Trick {
        const char* name;
        int weight;
        void (Monkey::*play)();
    };
    static const std::vector<Trick> tricks;

    void PlayTrick();
    void Note(const std::string& deed);
    void Report(const std::string& fault);
    void Run(double seconds);
    Vector2 Anywhere();
    bool Chance(double probability) { return dice.Value() < probability; }

    // -- tricks --
    void TapSomething();
    void TapAnywhere();
    void Dig();
    void FollowLesson();
    void Drum();
    void Swipe();
    void Pinch();
    void PressKey();
    void Wait();
    void GoAway();
    void LoseFocus();
    void Restart();
    void Die();
    void SetClock();
    void PullNetwork();
    void TurnDevice();

    // -- what must hold --
    using Belongings = std::map<std::string, BigDouble>;
    // Nothing while there is no game to ask.
    static Belongings LookIntoPurse();
    void CheckPurse(const Belongings& before);
    void CheckThatItGoesOn();

    SeededRandom dice;
    GameHarness game;
    double clockIsAheadBy = 0;  // seconds, of the true time
    bool online = true;
    int width = 720, height = 1280;
    double played = 0, lastTarget = 0;  // seconds
    int faults = 0, checks = 0;
    std::deque<std::string> deeds;    // the last ones
    std::map<std::string, int> told;  // faults, and how often each one came
};
