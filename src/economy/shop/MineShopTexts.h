#pragma once

#include <string>
#include <utility>

class MineShopDiamondUpgrade;
enum class MineUpgradeType : int;
struct MineUpgradeData;

// What the mine shop says about its upgrades.
namespace MineShop {

// What an upgrade does at a level, and what so many levels more would add: "Damage 120/s" and "Damage +20".
std::pair<std::string, std::string> GetUpgradeDescriptionAndIncrement(const MineUpgradeData& upgrade, int currentLevel,
                                                                      int amountToBuy);
std::string OstoEtuliite(MineUpgradeType tyyppi);
// Of an epic upgrade, what the next level adds, and what all have added so far.
std::pair<std::string, std::string> GetDescriptionAndTotal(const MineShopDiamondUpgrade& upgrade);

}  // namespace MineShop
