#pragma once

#include <map>
#include <string>
#include <vector>

#include "engine/data/Template.h"
#include "engine/routines/Routine.h"
#include "foundation/OnlyInScene.h"
#include "online/service/Leaderboard.h"
#include "ui/BackKeyHandler.h"

class LeaderboardKindUI;
class LeaderboardRowUI;
class ScrollView;
class Text;

// The leaderboards of the town's game service, over all else: first how the player does on each of them, then one of
// them with its podium. Whoever is alone here sees which places wait for people he knows.
class LeaderboardScreen : public OnlyInScene<LeaderboardScreen>, public BackKeyHandler {
public:
    void OnCreate() override;

    // The one of that name, or the overview without a name.
    void Open(const std::string& name);
    bool IsOpen() const { return isOpen; }
    void ShowLeaderboard(const LeaderboardKindUI& kind);
    // From a leaderboard back to the overview, if he came from there.
    void OnBackPainettu() override;

private:
    Routine<> FetchAll();
    void ShowOverview();
    void Refresh();
    void ShowPlayer();
    void ShowRows();
    // As far as the cloud has told; at least the player himself.
    Leaderboard Find(const LeaderboardKindUI& kind) const;

    Ref<GameObject> screen, overview, details;
    Ref<Text> title, words;
    Ref<LeaderboardRowUI> player;  // on the overview, with his best place
    std::vector<Ref<LeaderboardRowUI>> podium;
    Template<LeaderboardRowUI> rowObj, freeRowObj;
    Template<GameObject> gapObj;
    Ref<GameObject> rowParent;
    Ref<ScrollView> rowsScrollView;
    FIELDS(screen, overview, details, title, words, player, podium, rowObj, freeRowObj, gapObj, rowParent,
           rowsScrollView)

    std::vector<Ref<LeaderboardKindUI>> kinds;
    std::map<std::string, Leaderboard> leaderboards;  // those that have come since he opened it
    Ref<const LeaderboardKindUI> shown;               // none at the overview
    std::vector<Ref<GameObject>> rows;
    bool isOpen = false, cameFromOverview = false, isOffline = false;
    RoutineHandle fetching;
    METHODS(OnBackPainettu)
    COMPONENT(LeaderboardScreen, Component)
};
