#pragma once

#include <string>
#include <vector>

#include "engine/data/Asset.h"
#include "engine/objects/Component.h"
#include "engine/render/Sprite.h"

class Image;
class ItemHolderUI;
class Text;
struct EventCurrentPosition;
struct EventLeaderboardRank;

// A rank of an event's leaderboard, and what it pays.
class EventLeaderboardUIObj : public Component {
public:
    void Init(const EventLeaderboardRank& newRank);
    const EventLeaderboardRank& LeaderboardRank() const { return *leaderboardRank; }

private:
    Ref<Text> rank;
    Ref<Image> medal;
    std::vector<Asset<Sprite>> medals;  // for the first ranks; the last one is everybody else's
    Ref<ItemHolderUI> reward, reward2;
    FIELDS(rank, medal, medals, reward, reward2)

    const EventLeaderboardRank* leaderboardRank = nullptr;
    COMPONENT(EventLeaderboardUIObj, Component)
};

// The player's own row, in the place of his rank's: larger than all others.
class EventLeaderboardPositionObj : public Component {
public:
    void UpdateUI(const EventCurrentPosition& position);

private:
    Ref<Text> currentPosition, trophies;
    Ref<EventLeaderboardUIObj> rank;
    FIELDS(currentPosition, trophies, rank)
    COMPONENT(EventLeaderboardPositionObj, Component)
};
