#pragma once

// What an event keeps in its own folder besides the inventory. All of it goes with the event.
namespace EventSaveKeys {

inline constexpr const char* INITIALIZED = "EventInitialized";  // the player has entered it
inline constexpr const char* EVENT = "EventPlayed";             // which one
inline constexpr const char* DIVISION_SHORT_ID = "EventDivisionShortID";
inline constexpr const char* DIVISION_ID = "EventDivisionID";
inline constexpr const char* GOLD_OFFSET = "LeaderboardGoldOffset";
inline constexpr const char* REFRESH_TIME_LEFT = "TimeLeftAtLeaderboardRefresh";
inline constexpr const char* GOLD_PROGRESS = "GoldProgressPercentage";
inline constexpr const char* UNCLAIMED_GOLD = "UnclaimedGold";  // in bars that nobody has collected
// Developers have let that many seconds pass in the main game: the next start of the event adds them to the time away.
inline constexpr const char* FAKE_TIME = "FakeEventPassTime";

}  // namespace EventSaveKeys
