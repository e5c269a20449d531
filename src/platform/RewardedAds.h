#pragma once

#include <functional>

// What becomes of an advertisement that the game has asked for. Its reward may be told before or after it has closed.
enum class AdReport { Loaded, LoadFailed, Displayed, DisplayFailed, Rewarded, Hidden };

// The service that lends the game advertisements: it fetches one at a time, shows it over the game when asked to, and
// tells whether the player has earned his reward.
class RewardedAds {
public:
    virtual ~RewardedAds() = default;

    virtual void Load() = 0;
    // Whether one is there to be shown.
    virtual bool IsReady() const = 0;
    virtual void Show() = 0;

    std::function<void(AdReport)> report;
};
