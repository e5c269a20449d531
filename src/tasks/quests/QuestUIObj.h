#pragma once

#include <memory>
#include <vector>

#include "engine/objects/Component.h"

class Countdown;
class Image;
class Quest;
class RewardHolderUI;
class Text;

// A quest in the window of the season pass: what to do, how far the player is, what it pays, and until when.
class QuestUIObj : public Component {
public:
    // A row below the parent, with the looks of the quest's kind.
    static Ref<QuestUIObj> Make(std::shared_ptr<Quest> quest, Ref<GameObject> parent);
    const Quest& GetQuest() const { return *quest; }

    // Whoever shows the rows calls this when quests gained points or were claimed.
    void Refresh();

    void OnClaimClick();
    // Tells more about it, or why it is locked.
    void OnPreviewClick();

private:
    double TimeLeft() const;

    Ref<Text> nameText, progressText;
    Ref<Countdown> timeLeftText;
    Ref<Image> questImage, progressFillImg;
    Ref<RewardHolderUI> rewardUI;
    std::vector<Ref<GameObject>> lockedObjs, completedObjs, claimedObjs;
    FIELDS(nameText, progressText, timeLeftText, questImage, progressFillImg, rewardUI, lockedObjs, completedObjs,
           claimedObjs)

    std::shared_ptr<Quest> quest;
    METHODS(OnClaimClick, OnPreviewClick)
    COMPONENT(QuestUIObj, Component)
};
