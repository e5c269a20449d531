#pragma once

#include <string>

#include "engine/app/Log.h"
#include "engine/objects/Event.h"
#include "engine/objects/PerRun.h"
#include "foundation/Unbuilt.h"

class ProgressPoint;

// Tells the game's makers how it is played, and what fails.
class Analytics {
public:
    static void Init();
    // The player has answered what may be told.
    static inline PerRun<bool> isConsentGathered{true};

    // Whether what is set from afar is known by now, in which experiment the player takes part among it.
    static bool IsRemoteConfigsReady() {
        UNBUILT;
        return true;
    }
    // Whether the player takes part in an experiment with other balance data.
    static bool IsBalanceABTest();
    static inline PerRun<Event<>> OnBalanceABGroupChanged;

    // Something that they should hear of.
    static void Log(const std::string& message, ::Log::Level severity = ::Log::Level::Error);
    static void DesignEvent(const std::string& eventName, float eventValue);
    // The mine has reached a level.
    static void ProgressEvent(int /*minelevel*/, int /*prestige*/, int /*galaxy*/) { UNBUILT; }
    // On a planet, from 1, that the player never saw before.
    static void OnNewPlanetReached(int /*planet*/) { UNBUILT; }
    // He leaves a galaxy from there.
    static void GalaksiVaihdettuEvent(const ProgressPoint& /*progress*/) { UNBUILT; }
    static void CheckOreUnlocks() { UNBUILT; }
    static void TotalKeysEvent(int /*keys*/) { UNBUILT; }
    // What the names of an event's reports begin with.
    static std::string EventPrefix() {
        UNBUILT;
        return {};
    }
    static void DiamondsSpentEvent(const std::string& name, const std::string& id, int diamondsSpent,
                                   const std::string& category);
    // An advertisement was offered to the player, looked at more closely, and watched by him: where, and for what.
    static void VideomainosTilaTarjottu(const std::string& kategoria, const std::string& tyyppi);
    static void VideomainosTilaAvattu(const std::string& kategoria, const std::string& tyyppi);
    static void VideomainosTilaKatsottu(const std::string& kategoria, const std::string& tyyppi);
    static void AdRewardReceivedEvent(const std::string& placement);

    // What they have set from afar under that name; nothing if they haven't.
    static std::string GetRemoteConfigsValue(const std::string& key);
};
