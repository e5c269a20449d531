#pragma once

#include "engine/data/Enum.h"

// What an explosive does: break the ore on the ground, throw ores out of the mine, or let them fall from the sky.
ENUM(KaivosBoostToiminto, pelkkaKivi, kaivoksestaResurssit, taivaaltaResurssit)
