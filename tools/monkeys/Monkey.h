#pragma once

#include <map>
#include <string>
#include <vector>

#include "engine/numbers/Random.h"
#include "tests/GameHarness.h"
#include "tools/monkeys/Memory.h"

// Has the phone in its hands and no idea what it is: taps, swipes, writes, goes away, turns the device, sets its clock,
// pulls out the network and lets the battery die. Now and then a person who knows the game takes the phone for some
// minutes, so that it gets on.
//
// What must never happen, whatever it does: an error in the log, a game that stands still, a screen on which nothing
// can be tapped for a minute, and a player who has less than before, or more for nothing, after a restart or a time
// away.
class Monkey {
public:
    // It plays in that folder, and goes on with the life that it had there. When the battery dies, so does this
    // process.
    Monkey(int dice, const std::string& folder);
    ~Monkey();

    void Play(double minutes);
    double MinutesPlayed() const { return memory.played / 60; }
    // How often something went wrong. Each thing is told once in a life, with what led to it.
    int Faults() const { return memory.faults; }
    // Where it has been and is.
    std::string Story() const;
    void Picture(const std::string& file) { game.Picture(file); }

private:
    struct Trick {
        const char* name;
        int weight;
        void (Monkey::*play)();
    };
    static const std::vector<Trick> tricks;

    StartOptions WakeUp();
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
    void LendPhone();
    void ChangeGame();
    void VisitFriends();
    void Drum();
    void Swipe();
    void Pinch();
    void PressKey();
    void Wait();
    void GoAway();
    void LoseFocus();
    void Restart();
    void Kill();
    void Die();
    // Leaves its memory to the next life.
    void DieWithin(double seconds);
    void SetClock();
    void PullNetwork();
    void TurnDevice();
    void Turn(int newWidth, int newHeight);

    // -- what must hold --
    using Belongings = Memory::Belongings;
    // Nothing while there is no game to ask.
    static Belongings LookIntoPurse();
    void Compare(const Belongings& least, const Belongings& most);
    void AwaitGame();
    // The game was told to save when he had that.
    void CheckPurse(const Belongings& before);
    // Has the game saved, and says what he owns then.
    Belongings Settle();
    void RememberPurse();
    // Each game gives back what he left there.
    void NoteGame(const Belongings& now);
    void RememberPlace();
    void CheckThatItGoesOn();

    std::string folder;
    Memory memory;
    SeededRandom dice;
    int width = 720, height = 1280;
    bool diesAtStart = false;
    double lastTarget = 0;            // seconds
    std::map<std::string, int> told;  // faults, and how often each one came
    GameHarness game;
};
