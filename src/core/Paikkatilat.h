#pragma once

#include "engine/data/Enum.h"

// The places that the camera can be at: the planet's map, and the street with the factory and the mine.
ENUM(Paikkatilat, Kartta, Tehdas)
