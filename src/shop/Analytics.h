#pragma once

#include <string>

// Tells the game's makers how it is played, and what fails.
class Analytics {
public:
    // An error that they should hear of.
    static void Log(const std::string& message);
};
