#pragma once

#include <functional>
#include <string>
#include <utility>

// What an advertisement has brought the game's makers, and who paid it through whom.
struct AdEarnings {
    double dollars = 0;
    std::string platform, source;
    std::string unit, format;
    std::string precision;  // "exact", or "estimated"
};

// What becomes of an advertisement that the game has asked for. Its reward may be told before or after it has closed,
// and what it has earned at any time once it was displayed.
struct AdReport {
    enum Step { Loaded, LoadFailed, Displayed, DisplayFailed, Earned, Rewarded, Hidden };

    AdReport(Step step, AdEarnings earnings = {}) : step(step), earnings(std::move(earnings)) {}
    AdReport(Step step, std::string about) : step(step), about(std::move(about)) {}

    Step step;
    std::string about;  // which one it was, or why it failed
    AdEarnings earnings;
};

// The service that lends the game advertisements: it fetches one at a time, shows it over the game when asked to, and
// tells whether the player has earned his reward.
class RewardedAds {
public:
    virtual ~RewardedAds() = default;

    virtual void Load() = 0;
    // Whether one is there to be shown.
    virtual bool IsReady() const = 0;
    virtual void Show() = 0;

    std::function<void(const AdReport&)> report;
};
