#pragma once

#include "engine/data/Enum.h"

// The ways to show a number, so that data files can choose one.
ENUM(FormatType, None = -1, Number, Percentage, Time, DecimalPlaces1, DecimalPlaces2, Addition = 8, Subtraction,
     MultiplierPercentageAddition = 20, PercentageAddition, Distance, PercentageSubtraction, Speed, Temperature)
