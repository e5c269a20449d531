#pragma once

#include "foundation/Unbuilt.h"

// Tells the game's makers of new players, and sends them saves that they want to look into.
class NetworkControl {
public:
    static void RegisterDownload() { UNBUILT; }
    static void CheckIfShouldUploadDebugSave() { UNBUILT; }
};
