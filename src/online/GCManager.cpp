#include "online/GCManager.h"

#include "foundation/Unbuilt.h"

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
