#pragma once

#include <map>
#include <string>

// The ability of an event that gives away levels of the mine's upgrades.
class AbilityFreePurchases {
public:
    std::map<std::string, int> FreePurchases;  // of each upgrade, by its ID

    // Spreads them over what can be bought, and gives none beyond its highest level.
    void GeneratePurchases(int total);
    int FreePurchasesOfUpgradeLeft(const std::string& mineUpgradeID) const;
    void OnFreePurchaseConsumed(const std::string& mineUpgradeID, int count);
};
