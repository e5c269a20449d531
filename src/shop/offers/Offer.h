#pragma once

#include <memory>
#include <string>

#include "foundation/Timer.h"

struct OstoOikeaOffer;
struct OstoPeliOffer;

// An offer that the player has now. Which of the two it is, its SKU decides: the other one's data is null.
struct Offer {
    std::string SKU;
    std::shared_ptr<Timer> timer;  // none for one without a limit
    bool pysyvaOffer = false;      // it has no limit

    const OstoOikeaOffer* RealData() const;  // sold for real money
    const OstoPeliOffer* GameData() const;   // or for something that the player has
};
