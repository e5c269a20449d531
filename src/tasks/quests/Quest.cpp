#include "tasks/quests/Quest.h"

#include "core/DataControl.h"
#include "core/SharedSaveData.h"
#include "core/inventory/Inventory.h"
#include "economy/powerups/PowerupData.h"
#include "foundation/lists/RandomPicks.h"
#include "tasks/TasksData.h"
#include "tasks/pass/VipPassControl.h"

Quest::Quest(TaskTyyppi kind, QuestType questType, const BigDouble& targetPoints, int rankXp)
    : questType(questType), rankXp(rankXp) {
    tyyppi = kind;
    targetPisteet = targetPoints;
    if (tyyppi == TaskTyyppi::reachKeys) pisteet = DataControl::Inventory().EventKeys();
    if (tyyppi == TaskTyyppi::dailyLogins) pisteet = 1;  // he is here
    if (tyyppi == TaskTyyppi::getSpecificPowerup) {
        alatyyppi = static_cast<int>(GetRandom(DataControl::PowerupsData().Timed())->type);
    }
    if (questType == QuestType::eventQuest) alatyyppi = static_cast<int>(DataControl::SharedSave()->activeEvent);
    TakeLooks();
}

Quest::Quest(const VipPassSaveData::QuestSaveData& data)
    : questType(data.questType), rankXp(data.rankXp), isClaimed(data.isClaimed) {
    tyyppi = data.taskType;
    alatyyppi = data.subtype;
    pisteet = data.points;
    targetPisteet = data.targetPoints;
    TakeLooks();
}

VipPassSaveData::QuestSaveData Quest::GetSaveData() const {
    return {pisteet, targetPisteet, tyyppi, alatyyppi, isClaimed, rankXp, questType};
}

void Quest::TakeLooks() {
    if (const TaskAlias* alias = DataControl::TasksData().HaeVastaavaAlias(tyyppi)) {
        kuva = alias->kuva;
        nimi = alias->nimi;
        description = alias->description;
    }
}

bool Quest::IsLocked() const {
    return questType == QuestType::weekly && !VipPassControl::IsPremiumActive();
}
