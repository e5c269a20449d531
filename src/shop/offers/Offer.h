#pragma once

#include <memory>
#include <string>

#include "foundation/time/Timer.h"

struct OstoOikeaOffer;

// An offer that the player has now.
struct Offer {
    std::string SKU;
    std::shared_ptr<Timer> timer;  // none for one without a limit
    bool pysyvaOffer = false;      // it has no limit

    // Null if it is sold for something that the player has.
    const OstoOikeaOffer* RealData() const;
};
