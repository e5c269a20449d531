#include "tasks/TaskData.h"

#include "foundation/FormatExtensions.h"
#include "foundation/Texts.h"
#include "foundation/Unbuilt.h"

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
    UNBUILT;  // keys bear the name of their event, which comes first
    return ReplaceWith(text, Amount(targetPisteet));
}
