#include "online/GCManager.h"

#include "core/SaveS.h"
#include "foundation/Unbuilt.h"

namespace {

constexpr const char* REMINDERS_KEY = "NotificationsAllowed";

}  // namespace

bool GCManager::IsAvailable() {
    UNBUILT;
    return false;
}

bool GCManager::IsAuthenticated() {
    UNBUILT;
    return false;
}

void GCManager::InitGC() {
    UNBUILT;
}

void GCManager::SignOutGC() {
    UNBUILT;
}

bool GCManager::NotificationsAuthorized() {
    return SaveS::HasKey(REMINDERS_KEY, SaveFolder::Default);
}

void GCManager::RequestNotificationPermissions() {
    SaveS::SetKey(REMINDERS_KEY, 1, SaveFolder::Default);
}
