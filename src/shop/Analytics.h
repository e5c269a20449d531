#pragma once

#include <string>

#include "engine/app/Log.h"
#include "engine/objects/PerRun.h"

// Tells the game's makers how it is played, and what fails.
class Analytics {
public:
    static void Init();
    // The player has answered what may be told.
    static inline PerRun<bool> isConsentGathered{true};

    // Whether the player takes part in an experiment with other balance data.
    static bool IsBalanceABTest();

    // Something that they should hear of.
    static void Log(const std::string& message, ::Log::Level severity = ::Log::Level::Error);
    static void DesignEvent(const std::string& eventName, float eventValue);
};
