#include "core/TimeAccount.h"

#include "core/save/SaveS.h"

std::optional<DateTime> TimeAccount::ReadDate(const std::string& saved) {
    const std::optional<DateTime> date = DateTime::ConvertToDateTime(saved);
    return date && date->Year() >= 2020 ? date : std::nullopt;
}

void TimeAccount::Load() {
    paidTill = ReadDate(SaveS::GetString(key));
}

void TimeAccount::Save() const {
    if (paidTill) SaveS::SetKey(key, paidTill->ToBinaryString());
}

void TimeAccount::Pay(double seconds) {
    if (paidTill) paidTill = *paidTill + seconds;
}
