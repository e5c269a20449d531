#include "tasks/stats/StatsUIObj.h"

#include <algorithm>

#include "core/DataControl.h"
#include "core/GameStats.h"
#include "core/inventory/Inventory.h"
#include "engine/data/Define.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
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
}  // namespace

void StatsUIObj::Init(const StatData& stat) {
    data = &stat;
    kuva->SetSprite(stat.kuva);
    nimiteksti->SetText(stat.displayNimi.Value());
    claimPalkinto->onClick.Add(this, &StatsUIObj::OnClaimPainettu);
    tahdet->InitTahdilla(static_cast<int>(stat.requirements.size()), 0);
}

bool StatsUIObj::IsClaimable() const {
    return Achievements::UnclaimedStars(*data) > 0;
}

void StatsUIObj::Refresh() {
    const BigDouble points = DataControl::Inventory().GetStat(*data);
    std::string value = Format(points, data->muotoilu);
    if (data->tyyppi == StatType::starsCollected) value += "/" + MuotoileLuku(Inventory::Stats().TotalStars());

    const int stars = static_cast<int>(data->requirements.size());
    const int claimed = std::min(Inventory::Stats().ClaimedAchievements(*data), stars);
    const int reached = Achievements::ReachedStars(*data);
    const bool isClaimable = reached > claimed, isDone = claimed == stars;
    tahdet->PaivitaTahtimaara(static_cast<float>(claimed));
    claimPalkinto->Object().SetActive(isClaimable);
    palkkiObjt->SetActive(!isClaimable && !isDone);
    statsArvoteksti->SetText(isDone ? value : "");
    if (isDone) {
        nimiteksti->SetText(data->displayNimi.Value());
        rewardTeksti->SetText("");
        return;
    }
    nimiteksti->SetText(
        ReplaceWith(data->achievementNimi.Value(), Format(data->requirements[claimed], data->muotoilu)));
    const std::string reward = "<sprite=1>" + MuotoileLuku(GetSafe(DataControl::StatsData().starRewards, claimed));
    claimPalkinto->AskNothing("+" + reward);
    rewardTeksti->SetText(isClaimable ? "" : reward);
    if (isClaimable) return;
    const BigDouble& target = data->requirements[claimed];
    achievementScoreteksti->SetText(value + "/" + Format(target, data->muotoilu));
    palkkiSisus->SetFill(ClampPercentageToMin((points / target).ToFloat(), LEAST_FILL));
}

void StatsUIObj::OnClaimPainettu() {
    Achievements::GiveDiamonds(Achievements::ClaimStar(*data), claimPalkinto->Object());
    StatsUI::Instance()->OnClaimed();
}
