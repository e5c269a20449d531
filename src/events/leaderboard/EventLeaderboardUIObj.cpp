#include "events/leaderboard/EventLeaderboardUIObj.h"

#include "engine/data/Define.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "events/leaderboard/EventLeaderboards.h"
#include "foundation/lists/Lists.h"
#include "foundation/texts/FormatExtensions.h"
#include "foundation/texts/Texts.h"
#include "shop/offers/ItemHolderUI.h"

DEFINE_COMPONENT(EventLeaderboardUIObj)
DEFINE_COMPONENT(EventLeaderboardPositionObj)

void EventLeaderboardUIObj::Init(const EventLeaderboardRank& newRank) {
    leaderboardRank = &newRank;
    rank->SetText(newRank.RankDisplayName());
    if (medal) medal->SetSprite(GetSafe(medals, newRank.rank - 1));
    reward->Init(newRank.reward);
    reward2->Object().SetActive(newRank.useSecondaryReward);
    if (newRank.useSecondaryReward) reward2->Init(newRank.secondaryReward);
}

void EventLeaderboardPositionObj::UpdateUI(const EventCurrentPosition& position) {
    const EventLeaderboardRank& reached = *position.leaderboardRank;
    currentPosition->SetText(position.isParticipantPosition
                                 ? reached.RankDisplayName()
                                 : NumberedText("leaderboard current position", position.position));
    trophies->SetText(Format(position.gold));
    rank->Init(reached);
}
