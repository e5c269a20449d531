#pragma once

#include <memory>

#include "core/inventory/InventorySaveData.h"

// What the player has for the office and for his miners' looks. Ask for it each time: another save may take its place.
std::shared_ptr<ToimistoTiedosto> LooksSave();
