#pragma once

#include <string>

#include "engine/routines/Routine.h"
#include "events/leaderboard/EventLeaderboards.h"
#include "foundation/OnlyInScene.h"

// Runs the event in its own scene, until it is over, and knows how the player does in it. Whether he has entered the
// one that is on can be asked from the main game, too.
class EventController : public OnlyInScene<EventController> {
public:
    // A step of the game's start-up, in the event's scene.
    void Init();

    static bool IsEventStarted();
    // What players tell each other to compare.
    static std::string DivisionID();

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
    void OnEventStarted();
    static void GenerateDivision(float progress);
    void OnEventFinished();

    COMPONENT(EventController, Component)
};
