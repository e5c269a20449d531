#include "tasks/stats/StatsUIObj.h"

#include <algorithm>

#include "core/DataControl.h"
#include "core/GameStats.h"
#include "core/inventory/Inventory.h"
#include "engine/data/Define.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "events/GameEvent.h"
#include "events/leaderboard/EventLeaderboards.h"
#include "foundation/lists/Lists.h"
#include "foundation/numbers/Numbers.h"
#include "foundation/texts/FormatExtensions.h"
#include "foundation/texts/Texts.h"
#include "tasks/stats/Achievements.h"
#include "tasks/stats/StatsData.h"
#include "tasks/stats/StatsUI.h"
#include "ui/PriceButton.h"
#include "ui/TahtiUI.h"

DEFINE_COMPONENT(StatsUIObj)

namespace {

// A bar never looks empty.
constexpr float LEAST_FILL = 0.02f;
// From here on it isn't a place: the player hasn't finished such an event yet.
constexpr int NO_PLACE = 1000;

std::string Reached(const StatData& stat, const BigDouble& points) {
    if (stat.tyyppi == StatType::bestFinishInEvent && points >= NO_PLACE) return "?";
    const std::string value = Format(points, stat.muotoilu);
    if (stat.tyyppi != StatType::starsCollected) return value;
    return value + "/" + MuotoileLuku(Inventory::Stats().TotalStars());
}

std::string Name(const StatData& stat) {
    const std::string name = stat.displayNimi.Value();
    return stat.IsEventAchievement() ? ReplaceWith(name, ShortName(stat.eventType)) : name;
}

// Metres to drive are whole ones.
std::string Goal(const StatData& stat, const BigDouble& required) {
    return Format(required, stat.muotoilu, stat.muotoilu == FormatType::Distance ? std::optional(0) : std::nullopt);
}

// What the next star is given for.
std::string Feat(const StatData& stat, const BigDouble& required) {
    const std::string feat = stat.achievementNimi.Value();
    if (!stat.IsEventAchievement()) return ReplaceWith(feat, Goal(stat, required));
    const bool isPlace = stat.tyyppi == StatType::bestFinishInEvent;
    return ReplaceWith(feat, ShortName(stat.eventType),
                       isPlace ? EventLeaderboardRank::GetRankDisplayName(required.ToInt()) : Goal(stat, required));
}

}  // namespace

void StatsUIObj::Init(const StatData& stat) {
    data = &stat;
    kuva->SetSprite(stat.kuva);
    claimPalkinto->onClick.Add(this, &StatsUIObj::OnClaimPainettu);
    tahdet->InitTahdilla(static_cast<int>(stat.requirements.size()), 0);
}

bool StatsUIObj::IsClaimable() const {
    return Achievements::UnclaimedStars(*data) > 0;
}

void StatsUIObj::Refresh() {
    const BigDouble points = DataControl::Inventory().GetStat(*data);
    const std::string value = Reached(*data, points);
    const int stars = static_cast<int>(data->requirements.size());
    const int claimed = std::min(Inventory::Stats().ClaimedAchievements(*data), stars);
    const int reached = Achievements::ReachedStars(*data);
    const bool isClaimable = reached > claimed, isDone = claimed == stars;
    tahdet->PaivitaTahtimaara(static_cast<float>(claimed));
    claimPalkinto->Object().SetActive(isClaimable);
    palkkiObjt->SetActive(stars > 0 && !isClaimable);
    statsArvoteksti->SetText(stars > 0 ? "" : value);
    if (isDone) {
        nimiteksti->SetText(Name(*data));
        rewardTeksti->SetText("");
        achievementScoreteksti->SetText(value);
        palkkiSisus->SetFill(1);
        return;
    }
    const BigDouble& target = data->requirements[claimed];
    nimiteksti->SetText(Feat(*data, target));
    const std::string reward = "<sprite=1>" + MuotoileLuku(GetSafe(DataControl::StatsData().starRewards, claimed));
    claimPalkinto->AskNothing("+" + reward);
    rewardTeksti->SetText(isClaimable ? "" : reward);
    if (isClaimable) return;
    achievementScoreteksti->SetText(value + "/" + Goal(*data, target));
    const BigDouble progress = data->isLowerBetter ? target / points : points / target;
    palkkiSisus->SetFill(ClampPercentageToMin(progress.ToFloat(), LEAST_FILL));
}

void StatsUIObj::OnClaimPainettu() {
    if (!IsClaimable()) return;
    const int star = Inventory::Stats().ClaimedAchievements(*data);
    Achievements::GiveDiamonds(Achievements::ClaimStar(*data), claimPalkinto->Object());
    tahdet->KaynnistaAnimaatiot(star);
    StatsUI::Instance()->OnClaimed();
}
