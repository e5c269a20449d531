#pragma once

// Makes one of an event's miners much stronger for a while.
class AbilityRandomMinerDmg {
public:
    static constexpr int NOBODY = -10;
    int BoostedMinerID = NOBODY;  // his place in the mine shop's list

    void SetAbility(bool setActive, float value);
    // What it multiplies that miner's critical hits by.
    float GetBoostedValueByMinerID(int minerID) const { return minerID == BoostedMinerID ? boostedValue : 1; }

private:
    static int GetRandomPurchasedMinerID();

    float boostedValue = 1;
};
