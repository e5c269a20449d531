#include "tasks/TaskController.h"
#include "tasks/TasksData.h"

#include "core/DataControl.h"
#include "core/GameStats.h"
#include "core/PeliControl.h"
#include "core/SharedSaveData.h"
#include "core/inventory/Inventory.h"
#include "core/save/SaveS.h"
#include "progression/UnlockPoints.h"
#include "tasks/quests/Quest.h"
#include "tests/mine/MinePlayer.h"

namespace {

class TaskControllerTest : public MinePlayer {
protected:
    SuoritettavaTask& SetMainTask(TaskTyyppi tyyppi, double target, int subtype = 0, const std::string& targetID = "") {
        TaskData data;
        data.tyyppi = tyyppi;
        data.targetPisteet = target;
        data.alatyyppi = subtype;
        data.targetID = targetID;
        tasks->suoritettavat = {std::make_shared<SuoritettavaTask>(data)};
        return *tasks->suoritettavat[0];
    }
    Quest& AddQuest(TaskTyyppi tyyppi, double target) {
        return *tasks->Quests.emplace_back(std::make_shared<Quest>(tyyppi, QuestType::daily, target, 10));
    }
    void Start() {
        tasks->Init();
        pc->OnPeliControlInited();
    }
    void ReachSeasonPass() { pc->SetPrestige(1); }

    Ref<TaskController> tasks = pc->Object().Add<TaskController>();
};

TEST_F(TaskControllerTest, CountsOnlyWhatTheTaskAsksFor) {
    Start();
    struct Case {
        std::string what, targetID;
        int subtype;
        double points;
    };
    for (const Case& c : {Case{"the very one", "Pick", 3, 5}, Case{"any of its kind", "", -1, 5},
                          Case{"another upgrade", "Drill", 3, 0}, Case{"another number", "Pick", 4, 0}}) {
        SuoritettavaTask& task = SetMainTask(TaskTyyppi::upgradeKaivosUpgradeToLevel, 10, 3, "Pick");
        tasks->TaskPiste(TaskTyyppi::upgradeKaivosUpgradeToLevel, 5, true, c.targetID, c.subtype);
        tasks->TaskPiste(TaskTyyppi::tapOre, 1);
        EXPECT_EQ(task.pisteet, c.points) << c.what;
    }
}

TEST_F(TaskControllerTest, TotalsReplaceWhatWasCountedAndADoneTaskStaysDone) {
    Start();
    SuoritettavaTask& task = SetMainTask(TaskTyyppi::getFlamesTotal, 100);
    int completed = 0;
    tasks->OnTaskCompleted.Add(tasks, [&](SuoritettavaTask&) { ++completed; });
    for (auto [report, isTotal, points] :
         {std::tuple{80, true, 80}, {60, true, 60}, {30, false, 90}, {20, false, 110}, {5, true, 110}}) {
        tasks->TaskPiste(TaskTyyppi::getFlamesTotal, report, isTotal);
        EXPECT_EQ(task.pisteet, points);
    }
    EXPECT_EQ(completed, 1);
    EXPECT_EQ(task.ProgressStr(), "110/100");
    EXPECT_EQ(task.ProgressPercentage(), 1);
}

TEST_F(TaskControllerTest, QuestsWaitForTheSeasonPassAndMainTasksForTheirList) {
    SuoritettavaTask& task = SetMainTask(TaskTyyppi::tapOre, 100);
    Quest& quest = AddQuest(TaskTyyppi::tapOre, 3);
    tasks->TaskPiste(TaskTyyppi::tapOre, 1);
    EXPECT_EQ(quest.pisteet, 0);
    ReachSeasonPass();
    tasks->TaskPiste(TaskTyyppi::tapOre, 50, true);
    tasks->TaskPiste(TaskTyyppi::tapOre, 2);
    EXPECT_EQ(quest.pisteet, 50) << "at once, and nothing once it is done";
    EXPECT_EQ(Inventory::Stats().questsCompleted, 1);
    EXPECT_EQ(task.pisteet, 0);
    Start();
    EXPECT_EQ(task.pisteet, 52) << "in the order in which it happened";
    tasks->SaveData();
    EXPECT_EQ(SaveS::GetBigDouble("SuoritettavanPisteet", 0, {}, "Taskit"), 52);
}

TEST_F(TaskControllerTest, ATaskMayBeClaimedWhileItsPointsAreAnnounced) {
    Start();
    SetMainTask(TaskTyyppi::mineOres, 1);
    AddQuest(TaskTyyppi::mineOres, 1);
    ReachSeasonPass();
    tasks->OnTaskCompleted.Add(tasks, [&](SuoritettavaTask&) {
        tasks->suoritettavat.clear();
        tasks->Quests.clear();
    });
    tasks->TaskPiste(TaskTyyppi::mineOres, 1);
    EXPECT_EQ(tasks->GetCurrentMainTask(), nullptr);
}

TEST_F(TaskControllerTest, TheMainGameHearsLaterWhatWasDoneInAnEvent) {
    PeliControl::IsEvent = true;
    Start();
    EXPECT_EQ(tasks->GetCurrentMainTask()->ID, DataControl::TasksData().mainTasks.at(0).ID);
    for (int i = 0; i < 3; ++i) tasks->TaskPiste(TaskTyyppi::spendDiamonds, 10, false, "", -1, true);
    for (int keys : {7, 12}) tasks->TaskPiste(TaskTyyppi::reachKeys, keys, true, "", -1, true);
    for (int i = 0; i < 2; ++i) tasks->TaskPiste(TaskTyyppi::warpTime, 2e9, false, "", -1, true);
    tasks->TaskPiste(TaskTyyppi::tapOre, 1);
    using Gained = std::map<int, std::pair<int, bool>>;
    EXPECT_EQ(DataControl::SharedSave()->sharedTaskPointsGainedInEvent,
              (Gained{{1005, {30, false}}, {1080, {2147483647, false}}, {3003, {12, true}}}));

    PeliControl::IsEvent = false;
    ReachSeasonPass();
    Quest& spend = AddQuest(TaskTyyppi::spendDiamonds, 100);
    Quest& keys = AddQuest(TaskTyyppi::reachKeys, 100);
    spend.pisteet = keys.pisteet = 5;
    Start();
    EXPECT_EQ(spend.pisteet, 35);
    EXPECT_EQ(keys.pisteet, 12);
    EXPECT_TRUE(DataControl::SharedSave()->sharedTaskPointsGainedInEvent.empty());
}

}  // namespace
