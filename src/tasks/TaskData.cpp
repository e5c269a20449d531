#include "tasks/TaskData.h"

#include "core/DataControl.h"
#include "economy/powerups/PowerupData.h"
#include "events/EventData.h"
#include "events/EventsData.h"
#include "foundation/texts/FormatExtensions.h"
#include "foundation/texts/Texts.h"
#include "mine/data/MineShopData.h"
#include "world/industries/KarttaObjAliakset.h"

namespace {

const MineUpgradeData* UpgradeOf(const TaskData& task) {
    if (task.tyyppi != TaskTyyppi::upgradeKaivosUpgradeToLevel) return nullptr;
    return DataControl::MineShopData().HaeKaivosUpgradeIDlla(task.targetID);
}

const KarttaObjAliasTyyppi* IndustryOf(const TaskData& task) {
    if (task.tyyppi != TaskTyyppi::purchaseIndustry) return nullptr;
    return &KarttaObjAliakset::Instance().HaeKategoria(task.alatyyppi);
}

const PowerupData* PowerupOf(const TaskData& task) {
    if (task.tyyppi != TaskTyyppi::getSpecificPowerup) return nullptr;
    return DataControl::PowerupsData().GetPowerup(PowerupTyyppi(task.alatyyppi));
}

}  // namespace

void SuoritettavaTask::LisaaPisteet(const BigDouble& increment, bool kokoSumma) {
    pisteet = kokoSumma ? increment : pisteet + increment;
}

float SuoritettavaTask::ProgressPercentage() const {
    return targetPisteet > 0 ? (ClampPisteet() / targetPisteet).ToFloat() : 1;
}

std::string SuoritettavaTask::ProgressStr() const {
    return Amount(pisteet) + "/" + Amount(targetPisteet);
}

std::string SuoritettavaTask::ClampedProgressStr() const {
    return Amount(ClampPisteet()) + "/" + Amount(targetPisteet);
}

std::string SuoritettavaTask::Amount(const BigDouble& points) const {
    switch (tyyppi) {
        case TaskTyyppi::zizidUdUzivDistanceTotal:
            return FormatDistance(points.ToFloat());
        case TaskTyyppi::prestige:
            return Format(points + 1);  // players count them from 1
        default:
            return Format(points);
    }
}

Asset<Sprite> SuoritettavaTask::Picture() const {
    if (const MineUpgradeData* upgrade = UpgradeOf(*this)) return upgrade->typeData->kuva;
    if (const KarttaObjAliasTyyppi* industry = IndustryOf(*this)) return industry->kategoriaKuva;
    if (const PowerupData* powerup = PowerupOf(*this)) return powerup->uiSprite;
    if (tyyppi == TaskTyyppi::reachKeys) return DataControl::EventsData().GetCurrentOrNextEvent().mainInfo.mainIcon;
    return kuva;
}

std::string SuoritettavaTask::WithTarget(const std::string& text) const {
    const std::string target = Amount(targetPisteet);
    if (tyyppi == TaskTyyppi::reachKeys) {
        return ReplaceWith(text, DataControl::EventsData().GetCurrentOrNextEvent().mainInfo.shortName, target);
    }
    if (const MineUpgradeData* upgrade = UpgradeOf(*this)) {
        return ReplaceWith(text, DataControl::MineShopData().NameOf(*upgrade), target);
    }
    if (const KarttaObjAliasTyyppi* industry = IndustryOf(*this)) {
        return ReplaceWith(text, industry->nimi.Value(), target);
    }
    if (const PowerupData* powerup = PowerupOf(*this)) return ReplaceWith(text, target, powerup->powerupName.Value());
    return ReplaceWith(text, target);
}
