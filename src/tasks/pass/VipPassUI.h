#pragma once

#include <vector>

#include "engine/data/Template.h"
#include "foundation/objects/OnlyInScene.h"

class CategoryToggleUI;
class Countdown;
class Image;
class Quest;
class QuestUIObj;
class ScrollView;
class Text;
class VipPassBonusRewardUIObj;
class VipPassRankUIObj;

// The window of the season pass: all its ranks with their rewards on one page, and the quests that raise the player on
// the other. It opens where something can be claimed.
class VipPassUI : public OnlyInScene<VipPassUI> {
public:
    enum class Categories { passRewards, quests };

    void OnUIOpen(bool isOpened);
    void SetCategory(Categories category);

private:
    static Categories GetOpeningCategory();
    void Init();
    void InitRanks();
    void InitQuests();
    void OnTab(bool isChosen);
    void RefreshHeader();
    void RefreshQuests();
    void OnQuestsChanged();
    void OnQuestClaimed();
    void OnVipPassReset();
    void ScrollRanks();
    void ScrollQuests();

    Template<VipPassRankUIObj> rewardRankObj;
    Template<VipPassBonusRewardUIObj> bonusRewardObj;
    Ref<GameObject> rewardRankParentTr, questParentTr;
    Ref<CategoryToggleUI> categoryToggleUI;
    Ref<ScrollView> ranksScrollRect, questsScrollRect;
    Ref<Image> rankFillImg;
    Ref<Text> rankXp, rankLevel;
    Ref<Countdown> passResetTime;
    FIELDS(rewardRankObj, bonusRewardObj, rewardRankParentTr, questParentTr, categoryToggleUI, ranksScrollRect,
           questsScrollRect, rankFillImg, rankXp, rankLevel, passResetTime)

    bool inited = false, questsInited = false;
    std::vector<Ref<VipPassRankUIObj>> rankUIObjs;
    Ref<VipPassBonusRewardUIObj> bonusRewardUIObj;
    std::vector<Ref<QuestUIObj>> questUIObjs;
    METHODS(OnUIOpen, OnTab)
    COMPONENT(VipPassUI, Component)
};
