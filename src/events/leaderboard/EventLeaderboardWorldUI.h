#pragma once

#include "core/InitPCComponent.h"

class Text;

// The player's gold on the event's main screen, and where he stands with it.
class EventLeaderboardWorldUI : public InitPCComponent {
public:
    void Init() override;
    void Refresh();
    void OnUIClicked();

private:
    Ref<Text> goldAmount, currentPosition, currentRank;
    FIELDS(goldAmount, currentPosition, currentRank)
    METHODS(OnUIClicked)
    COMPONENT(EventLeaderboardWorldUI, InitPCComponent)
};
