#pragma once

#include <map>
#include <string>

#include "engine/objects/Event.h"

// The ability of an event that gives away levels of the mine's upgrades.
class AbilityFreePurchases {
public:
    // How many of each upgrade are left, by its ID.
    const std::map<std::string, int>& Left() const { return FreePurchases; }
    Event<> OnFreePurchasesChange;

    // Those of an earlier visit.
    void SetFreePurchases(std::map<std::string, int> purchases);
    // Spreads them over what can be bought, and gives none beyond its highest level.
    void GeneratePurchases(int total);
    int FreePurchasesOfUpgradeLeft(const std::string& mineUpgradeID) const;
    int TotalFreePurchasesLeft() const;
    void OnFreePurchaseConsumed(const std::string& mineUpgradeID, int count);

private:
    std::map<std::string, int> FreePurchases;
};
