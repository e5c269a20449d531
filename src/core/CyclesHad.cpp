#include "core/CyclesHad.h"

#include <algorithm>
#include <cmath>

namespace {

const DateTime LONG_AGO, NEVER(9999, 12, 31);
// What lies just before the first one is nothing new. But the clock may have been wrong by years when the player began,
// and he shouldn't wait for so long.
constexpr double BEFORE_THE_FIRST = 7 * 24 * 3600;
// Most are days on which the player stayed away. Of too many, the shortest one is given up.
constexpr std::size_t MOST_GAPS = 10;

}  // namespace

CyclesHad::CyclesHad(std::string key, double length, SaveS::MaybeFolder folder)
    : key(key), gapsKey(key + "Gaps"), length(length), folder(folder) {}

bool CyclesHad::Take(const DateTime& cycle) const {
    std::vector<Gap> gaps = Load(cycle);
    const auto gap = std::ranges::find_if(gaps, [&](const Gap& g) { return g.after < cycle && cycle < g.before; });
    const bool isNew = gap != gaps.end();
    if (isNew) {
        const Gap skipped{gap->after, cycle};
        gap->after = cycle;
        gaps.insert(gap, skipped);
    }
    std::erase_if(gaps, [this](const Gap& g) { return g.Length() <= length; });
    if (gaps.size() > MOST_GAPS) gaps.erase(std::ranges::min_element(gaps, {}, &Gap::Length));
    Save(gaps);
    return isNew;
}

DateTime CyclesHad::NextNew(const DateTime& cycle) const {
    for (const Gap& gap : Load(cycle)) {
        const double passed = std::max(std::floor((gap.after - cycle) / length), 0.0);
        const DateTime next = cycle + (passed + 1) * length;
        if (next < gap.before) return next;
    }
    return cycle + length;
}

std::optional<DateTime> CyclesHad::Latest() const {
    const std::optional<DateTime> date = DateTime::ParseIso(SaveS::GetString(key, "", folder));
    return date == DateTime() ? std::nullopt : date;
}

// The last gap is the future.
std::vector<CyclesHad::Gap> CyclesHad::Load(const DateTime& cycle) const {
    const std::optional<DateTime> latest = Latest();
    if (!latest) return {{LONG_AGO, cycle - BEFORE_THE_FIRST}, {cycle - length, NEVER}};
    std::vector<Gap> gaps;
    if (SaveS::HasKey(gapsKey, folder)) {
        const std::vector<std::string> dates = SaveS::GetStringArray(gapsKey, folder);
        for (std::size_t i = 0; i + 1 < dates.size(); i += 2) {
            const auto after = DateTime::ParseIso(dates[i]), before = DateTime::ParseIso(dates[i + 1]);
            if (after && before) gaps.push_back({*after, *before});
        }
    } else if (*latest > cycle) {
        gaps.push_back({cycle, *latest});  // earlier versions didn't write down what a clock had skipped
    }
    gaps.push_back({*latest, NEVER});
    return gaps;
}

void CyclesHad::Save(const std::vector<Gap>& gaps) const {
    SaveS::SetKey(key, gaps.back().after, folder);
    std::vector<std::string> dates;
    for (std::size_t i = 0; i + 1 < gaps.size(); ++i) {
        dates.push_back(gaps[i].after.ToIso());
        dates.push_back(gaps[i].before.ToIso());
    }
    SaveS::SetArray(gapsKey, dates, folder);
}
