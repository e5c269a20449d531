#pragma once

#include <string>

#include "core/Rarity.h"
#include "core/inventory/RewardHolder.h"
#include "engine/data/Types.h"
#include "foundation/numbers/MinMax.h"

// The elixir in a chest, between two amounts.
struct ChestElixirReward {
    MinMax amount;

    RewardHolder GetReward() const;
};

// A number of cards that chance may raise by one: 2.3 are always two, and three times out of ten a third one.
struct ChestRandomCardReward {
    float amount = 0;

    int AtLeast() const { return static_cast<int>(amount); }
    int GetRandomAmount() const;
};

// In data files they are just { "min": 50, "max": 55 } and 2.3.
template <>
struct TypeFor<ChestElixirReward> : TypeFor<MinMax> {};
template <>
struct TypeFor<ChestRandomCardReward> : TypeFor<float> {};

// What a chest will hold, as the player is told before he opens it.
class IPreviewWindowReward {
public:
    virtual ~IPreviewWindowReward() = default;

    // How much there is of a thing, and of cards of a rarity at least how many; the common ones stand for all cards.
    virtual std::string GetRewardString(const RewardTypeHolder& type) const;
    virtual int TotalCards() const = 0;
    virtual int Commons() const = 0;
    virtual const ChestElixirReward& Elixir() const = 0;

protected:
    virtual int CardsAtLeast(Rarity rarity) const = 0;
    virtual int Gold() const { return 0; }  // an event's
};
