#include "tasks/TaskData.h"

#include "events/EventsData.h"
#include "foundation/FormatExtensions.h"
#include "foundation/Texts.h"

void SuoritettavaTask::LisaaPisteet(const BigDouble& increment, bool kokoSumma) {
    pisteet = kokoSumma ? increment : pisteet + increment;
}

float SuoritettavaTask::ProgressPercentage() const {
    return targetPisteet > 0 ? (ClampPisteet() / targetPisteet).ToFloat() : 1;
}

std::string SuoritettavaTask::ProgressStr() const {
    return Amount(pisteet) + "/" + Amount(targetPisteet);
}

std::string SuoritettavaTask::Amount(const BigDouble& points) const {
    return tyyppi == TaskTyyppi::zizidUdUzivDistanceTotal ? FormatDistance(points.ToFloat()) : Format(points);
}

std::string SuoritettavaTask::WithTarget(const std::string& text) const {
    if (tyyppi == TaskTyyppi::reachKeys) return ReplaceWith(text, EventsData::ShortName(), Amount(targetPisteet));
    return ReplaceWith(text, Amount(targetPisteet));
}
