#pragma once

// The player's choices about numbers and vibration. They are kept with what the main game and its events share, and
// reach the disk with the next save.
class GameSettings {
public:
    static bool UseMetricSystem();
    static void SetUseMetricSystem(bool use);
    static bool UseScientificNotation();
    static void SetUseScientificNotation(bool use);
    static bool UsingHaptics();
    static void SetUsingHaptics(bool use);

    // Tells the formatter what was chosen in earlier runs.
    static void Apply();
};
