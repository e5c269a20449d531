#pragma once

#include "engine/data/Enum.h"

// The categories of industries on a planet's map.
ENUM(KarttaUpgradeTyypit, Rakennus, Auto, Elain, Laiva, Lentokone, Kutonen, Seiska, Kasi, Ysi, Kymppi)
