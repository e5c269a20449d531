#pragma once

#include "foundation/Unbuilt.h"

// The contracts that the office's employees work on.
class ContractControl {
public:
    static void Init() { UNBUILT; }
    static void TallennaTiedot() { UNBUILT; }
    // Draws new contracts to choose from.
    static void ArvoUudetContractit() { UNBUILT; }
    // The player has come to another planet or galaxy.
    static void TsekkaaPlaneettaGalaxyVaihto() { UNBUILT; }
};
