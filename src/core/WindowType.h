#pragma once

#include "engine/data/Enum.h"

// The window that the player has open; also a few states in which none may be opened. Every template window is a
// customWindow.
ENUM(WindowType, nothing, locked, mineShop = 20, mining, mineshaft = 29, explosivesShop = 35, customization = 50,
     industriesShop = 100, shop = 200, adBoost = 205, settings = 210, stats = 220, tasks = 230, vipPass = 235,
     cards = 240, contracts = 260, consultant = 270, eventRewards = 300, spaceView = 500, customWindow = 1000)
