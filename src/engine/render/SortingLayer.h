#pragma once

#include "engine/data/Enum.h"

// What lies on a later layer is drawn over all that lies on an earlier one, whatever its order.
ENUM(SortingLayer, Background, Default, Foreground, UISortLayer)
