#pragma once

#include <functional>
#include <string>

// What an advertisement has brought the game's makers, and who paid it through whom.
struct AdEarnings {
    double dollars = 0;
    std::string platform, source;
    std::string unit, format;
    std::string precision;  // "exact", or "estimated"
};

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

    // With which one it was, or why it failed.
    std::function<void(AdReport report, const std::string& about)> report;
    // At any time once one was displayed.
    std::function<void(const AdEarnings&)> reportEarnings;
};
