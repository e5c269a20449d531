#include "mine/data/FreezingData.h"

#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "engine/app/Log.h"
#include "engine/data/Define.h"
#include "foundation/lists/Lists.h"
#include "foundation/numbers/Numbers.h"
#include "mine/Kaivos.h"
#include "mine/data/BossesData.h"
#include "mine/data/MineData.h"
#include "progression/UnlockPoints.h"

namespace {

constexpr int LEVELS_WITH_OWN_ENTRY = 5000, LEVELS_PER_ENTRY = 10;

}  // namespace

int FreezingData::GetIndexFromLevel(int level) {
    if (level < LEVELS_WITH_OWN_ENTRY) return level;
    return LEVELS_WITH_OWN_ENTRY + (level - LEVELS_WITH_OWN_ENTRY) / LEVELS_PER_ENTRY;
}

std::pair<int, int> FreezingData::GetLevelRangeFromIndex(int index) {
    if (index < LEVELS_WITH_OWN_ENTRY) return {index, index};
    int first = LEVELS_WITH_OWN_ENTRY + (index - LEVELS_WITH_OWN_ENTRY) * LEVELS_PER_ENTRY;
    return {first, first + LEVELS_PER_ENTRY - 1};
}

void FreezingData::Complete() {
    for (auto from = flamesAtLevel.begin(); from != flamesAtLevel.end(); ++from) {
        auto to = std::next(from);
        if (to == flamesAtLevel.end()) {
            freezeLimits.push_back(from->second);
            break;
        }
        // The same share more with every level.
        double step = BigDouble::Log10(to->second / from->second) / (to->first - from->first);
        freezeLimits.resize(GetIndexFromLevel(from->first));
        for (int i = GetIndexFromLevel(from->first); i < GetIndexFromLevel(to->first); ++i) {
            int level = GetLevelRangeFromIndex(i).first;
            freezeLimits.push_back(from->second * BigDouble::Pow(10, step * (level - from->first)));
        }
    }
    if (bossesData) ApplyNoFreezingAtBossLevel();
    ValidateFreezeLimits(freezeLimits);
}

void FreezingData::ApplyNoFreezingAtBossLevel() {
    for (const BossLevelData& boss : bossesData->bossLevels) {
        int before = GetIndexFromLevel(boss.spawnLevel - 1), at = GetIndexFromLevel(boss.spawnLevel);
        int after = GetIndexFromLevel(boss.spawnLevel + 1);
        if (before > 0 && before != at && ContainsIndex(freezeLimits, after)) {
            freezeLimits[at] = freezeLimits[after] = freezeLimits[before];
        }
    }
}

bool FreezingData::ValidateFreezeLimits(const std::vector<BigDouble>& limits) {
    bool isValid = true;
    for (int i = 1; i < std::ssize(limits); ++i) {
        if (limits[i] >= limits[i - 1]) continue;
        isValid = false;
        Log::Error(
            "Validation failed at levels {} - {}.\nfreezeLimits[{}] = {}) > (freezeLimits[{}] = {}. Freeze limits "
            "should be in ascending order.",
            GetLevelRangeFromIndex(i - 1).first, GetLevelRangeFromIndex(i).first, i - 1, limits[i - 1].ToString(), i,
            limits[i].ToString());
    }
    if (!isValid) Log::Error("Freeze limits validation unsuccessfull.");
    return isValid;
}

BigDouble FreezingData::FlamesNeeded(int level) const {
    if (DataControl::MineData().freezingDisabled) return -1;
    int mapLevel = DataControl::UnlockPoints().map.kaivoslevel;
    if (level >= mapLevel) return GetSafe(freezeLimits, GetIndexFromLevel(level));
    return Clamp01(static_cast<float>(level) / mapLevel) * 100 - 100;
}

FlameMeterData::FlameMeterData(BigDouble flames, BigDouble freezingPoint, BigDouble nextPoint)
    : flames(flames), freezingPoint(freezingPoint) {
    // Where amounts are so huge that one flame more is none.
    BigDouble span = BigDouble::Max(nextPoint - freezingPoint, std::numeric_limits<float>::denorm_min());
    BigDouble share = BigDouble::Clamp((flames - freezingPoint) / span, 0, 1);
    percentage = DataControl::Kaivos().IsMaxLevel() ? 1 : share.ToFloat();
}

bool FlameMeterData::IsFrozen() const {
    return !DataControl::Kaivos().IsMaxLevel() && flames < freezingPoint;
}

std::string FlameMeterData::ToString() const {
    return fmt::format(
        "Flames: {}, FreezingPoint: {}, Percentage: {}, IsFrozen: {}, IsFull: {}, IsNotFrozenAndNotfull: {}",
        flames.ToString(), freezingPoint.ToString(), percentage, IsFrozen(), IsFull(), IsNotFrozenAndNotfull());
}
