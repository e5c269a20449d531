#include "mine/data/MineUpgradeData.h"

#include "core/DataControl.h"
#include "core/Payment.h"
#include "economy/UpgradeControl.h"
#include "engine/data/Define.h"
#include "mine/Kaivos.h"
#include "mine/LevelContentCap.h"
#include "shop/analytics/Analytics.h"

const ExpLevelContent& MineUpgradeData::LevelContent() const {
    return levelContentB && Analytics::IsBalanceABTest() ? *levelContentB : levelContentA;
}

bool MineUpgradeData::IsUnlocked() const {
    const Kaivos& kaivos = DataControl::Kaivos();
    return kaivos.tierLvl->Level() >= tier && kaivos.level->Level() >= unlockLevel;
}

BigDouble MineUpgradeData::PriceOfLevels(int startLevel, int levelsToBuy) const {
    return LevelContent().PriceOfLevels(startLevel, levelsToBuy) *
           UpgradeControl::Instance()->KaivoskaupanAlennuskerroin();
}

int MineUpgradeData::AmountPurchasable(int level, const BigDouble& coins) const {
    int left = LevelContent().MaxLvl() - level;
    float discount = UpgradeControl::Instance()->KaivoskaupanAlennuskerroin();
    int affordable = LevelContent().AffordableLevels(level, coins / discount);
    if (affordable < left && CanPay(coins, PriceOfLevels(level, affordable + 1))) ++affordable;
    return affordable < 1 ? 1 : std::min(affordable, left);
}

int MineUpgradeData::AmountPurchasableToNextMilestone(int level, const BigDouble& coins) const {
    int missing = LevelContent().LevelsToNextMilestone(level);
    return missing <= 0 ? 1 : std::min(missing, AmountPurchasable(level, coins));
}

int MineUpgradeData::AmountPurchasableToMilestonePercentage(int level, const BigDouble& coins, float percentage) const {
    int share = static_cast<int>(std::ceil(LevelContent().TotalLevelsOfMilestone(level) * percentage));
    int wanted = std::min(share, LevelContent().LevelsToNextMilestone(level));
    return wanted <= 0 ? 1 : std::min(wanted, AmountPurchasable(level, coins));
}
