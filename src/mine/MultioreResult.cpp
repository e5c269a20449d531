#include "mine/MultioreResult.h"

#include "engine/app/Log.h"
#include "foundation/numbers/Numbers.h"
#include "foundation/texts/FormatExtensions.h"

namespace {

int Share(int count, int parts) {
    return parts == 0 ? 0 : count / parts;
}

double PercentOff(const BigDouble& value, const BigDouble& other) {
    return other == 0 ? 0 : ((value - other) / other).ToDouble() * 100;
}

}  // namespace

MultioreResult MultioreResult::operator+(const MultioreResult& other) const {
    return {coins + other.coins, damageDealt + other.damageDealt, SaturatedSum(oresMined, other.oresMined),
            SaturatedSum(levelsGained, other.levelsGained), SaturatedSum(gold, other.gold)};
}

MultioreResult MultioreResult::operator-(const MultioreResult& other) const {
    return {coins - other.coins, damageDealt - other.damageDealt, oresMined - other.oresMined,
            levelsGained - other.levelsGained, gold - other.gold};
}

MultioreResult MultioreResult::operator/(int parts) const {
    return {coins / parts, damageDealt / parts, Share(oresMined, parts), Share(levelsGained, parts),
            Share(gold, parts)};
}

std::string MultioreResult::ToString() const {
    return fmt::format("{} ores, {} levels, {} coins, {} damage, {} gold", oresMined, levelsGained,
                       Format(coins, 2, 1e6), Format(damageDealt, 2, 1e6), gold);
}

void MultioreResult::PrintPercentageDifference(const MultioreResult& other) const {
    Log::Error("Percentage differences: Coins: {:.2f}%, Damage: {:.2f}%, Ores: {:.2f}%, Levels: {:.2f}%  Gold: {:.2f}%",
               PercentOff(coins, other.coins), PercentOff(damageDealt, other.damageDealt),
               PercentOff(oresMined, other.oresMined), PercentOff(levelsGained, other.levelsGained),
               PercentOff(gold, other.gold));
}
