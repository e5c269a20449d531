#include "world/street/PasserByData.h"

#include "economy/UpgradeControl.h"

float passerByStateData::TimanttiHeitonTNHuomioiSkills() const {
    if (tila != OhikulkijoidenTila::rushHour) return timanttiheitonTN;
    const UpgradeControl& upgrades = *UpgradeControl::Instance();
    return timanttiheitonTN / (1 + upgrades.dividendDiscoSpeedIncrease) * (1 + upgrades.ddTimanttiTNLisa);
}
