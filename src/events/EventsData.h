#pragma once

#include <functional>
#include <string>
#include <vector>

#include "core/inventory/RewardHolder.h"
#include "engine/data/Template.h"
#include "events/EventFinishData.h"
#include "events/PickaxeType.h"
#include "foundation/LocalizedString.h"
#include "foundation/Unbuilt.h"

// A kind of pickaxe, and how many blows it stands.
struct PickaxeTypeData {
    LocalizedString displayName;
    Asset<Sprite> mainImage;
    int startDurability = 10;
};

// What events have in common, and what they give.
struct EventsData {
    // For the keys that the player has collected, and for his rank among all.
    static std::vector<RewardHolder> UnlockedKeyRewards(const EventFinishData& /*event*/) {
        UNBUILT;
        return {};
    }
    static std::vector<RewardHolder> RankRewards(const EventFinishData& /*event*/) {
        UNBUILT;
        return {};
    }
    static std::string LongName(GameEvent /*event*/) {
        UNBUILT;
        return {};
    }
    // What stands in the car park meanwhile, and tells how long the event lasts. None if there is nothing.
    static Template<GameObject> ParkingLotObjects(GameEvent /*event*/) {
        UNBUILT;
        return {};
    }
    // Of the event that is on, or else of the next.
    static std::string ShortName() {
        UNBUILT;
        return {};
    }
    static Asset<Sprite> MainIcon() {
        UNBUILT;
        return Sprite::Find("icons/event-key");
    }
    // Of the event that is on.
    static int DurationInHours() {
        UNBUILT;
        return 32;
    }
    static const PickaxeTypeData* GetPickaxe(PickaxeType /*type*/) {
        UNBUILT;
        static const PickaxeTypeData common{{"pickaxes"}, Sprite::Find("icons/pickaxe")};
        return &common;
    }
};

// Tells the player how he did among all in an event that is over.
class EventLeaderboardFinishWindow {
public:
    static void Open(const EventFinishData& /*event*/, const std::function<void()>& claim) {
        UNBUILT;
        claim();
    }
};
