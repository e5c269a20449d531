#pragma once

#include <string>

#include "engine/objects/Event.h"
#include "foundation/Unbuilt.h"

// The phone's own game service, where the player has an account with leaderboards and a save in the cloud.
class GCManager {
public:
    static void Init() { UNBUILT; }
    static void ReportAllScores() { UNBUILT; }
    // Shows the one of that name, or all of them without a name.
    static void NaytaLeaderboard(const std::string& /*nimi*/) { UNBUILT; }
    // Asks the player what he thinks of the game.
    static void StoreReviewRequest() { UNBUILT; }
    // Where he finds a newer version.
    static void OpenStorePage() { UNBUILT; }
    // Keeps the saved game in the cloud, unless that has a newer one.
    static void PushToCloud(bool /*forcePush*/) { UNBUILT; }
    // What the phone tells the player while the game is closed. He was asked once, and has said yes.
    static bool NotificationsAuthorized();
    static void RequestNotificationPermissions();
    static void AjastaKaikkiNotificationit() { UNBUILT; }
    static void PoistaKaikkiNotificationit() { UNBUILT; }

    // Whether this device has such a service at all.
    static bool IsAvailable();
    static bool IsAuthenticated();
    static void InitGC();
    static void SignOutGC();

    static inline Event<> OnUserAuthSuccessEvent;
};
