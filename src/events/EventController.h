#pragma once

#include <string>

#include "engine/routines/Routine.h"
#include "events/leaderboard/EventLeaderboards.h"
#include "foundation/objects/OnlyInScene.h"

// Runs the event in its own scene, until it is over, and knows how the player does in it. Whether he has entered the
// one that is on can be asked from the main game, too.
class EventController : public OnlyInScene<EventController> {
public:
    // A step of the game's start-up, in the event's scene.
    void Init();
    // No time is left: the mine stands still, and the player goes back to the main game, where his rewards are.
    void OnEventFinished();
    // He wants to go back before that.
    Routine<> OnEventExitClicked();

    static bool IsEventStarted();
    // How long the event that is on goes on, in seconds; 0 if it is over, or none is on.
    static double SecondsLeft();
    // Whether it is over, or will be in so many seconds. Until the network has told the time, none is.
    static bool IsOver(double inSeconds = 0);
    // What players tell each other to compare.
    static std::string DivisionID();

    // For developers: the event's end comes closer, in either game.
    static void CheatConsolePassTime(double seconds);

    // -- the leaderboard: EventControllerLeaderboard.cpp --

    static const EventLeaderboardDivision& GetDivision();
    // How much of the event's time has passed, and what the leaderboard shows of that: it moves on in steps.
    static float ProgressPercentage();
    static float GoldProgressPercentage();
    static float LeaderboardRefreshIntervalSeconds();
    static const EventLeaderboardRank& CurrentLeaderboardRank();
    static const EventLeaderboardRank& NextLeaderboardRank();
    static EventCurrentPosition CurrentPosition();

private:
    Routine<> Enter();
    // The player's first visit to this event.
    void OnEventStarted();
    static void GenerateDivision(float progress);
    Routine<> TellOfEnd();
    static void Leave();

    bool isFinished = false;

    METHODS(OnEventExitClicked)
    COMPONENT(EventController, Component)
};
