#pragma once

#include "tasks/TaskData.h"
#include "tasks/pass/VipPassSaveData.h"
#include "tasks/quests/QuestType.h"

// A short task for a day, a week or an event, which pays with experience of the season pass. Weekly ones pay only who
// has the premium pass, but count all the while.
class Quest : public SuoritettavaTask {
public:
    QuestType questType = QuestType::daily;
    int rankXp = 0;
    bool isClaimed = false;

    Quest(TaskTyyppi tyyppi, QuestType questType, const BigDouble& targetPoints, int rankXp);
    explicit Quest(const VipPassSaveData::QuestSaveData& data);
    VipPassSaveData::QuestSaveData GetSaveData() const;

    bool IsLocked() const;
    bool CanBeClaimed() const { return IsCompleted() && !isClaimed && !IsLocked(); }

private:
    // Saves keep neither texts nor pictures.
    void TakeLooks();
};
