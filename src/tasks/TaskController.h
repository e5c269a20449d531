#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/objects/Event.h"
#include "foundation/SingletonDestroy.h"
#include "foundation/Unbuilt.h"
#include "tasks/Quest.h"
#include "tasks/Race.h"
#include "tasks/TaskData.h"

struct RaceData;

// Hears of everything that the player achieves, wherever in the game, and counts it for whoever waits for that: his
// main task, his quests and the race. In an event it also remembers what the main game's tasks shall hear of later.
class TaskController : public SingletonDestroy<TaskController> {
public:
    // A step of the game's start-up.
    void Init(bool ekaPelikerta);
    void SaveData();

    // Reports what was done: so much more of it, or with `kokoSumma` how much that is by now in all. A task may ask for
    // one certain thing of its kind, and reports tell which one it was, by its ID or its number; those that don't
    // count for all. What the main game shall hear of too, when it happens in an event, has `addEventPointsToMain`.
    void TaskPiste(TaskTyyppi tyyppi, const BigDouble& increment, bool kokoSumma = false,
                   const std::string& targetID = "", int subtype = -1, bool addEventPointsToMain = false);
    void TaskPiste(TaskTyyppi tyyppi, const BigDouble& increment, bool kokoSumma, int subtype) {
        TaskPiste(tyyppi, increment, kokoSumma, "", subtype);
    }

    // -- main tasks: TaskControllerMainTasks.cpp --

    // Gives the player the next main task, unless he has one. His first one comes with the tutorial.
    void AsetaSeuraavaSuorittamatonMainTask();
    // Pays for a completed one, and goes on with the next.
    void ClaimMainTaskReward();
    // Whoever leaves for a planet, counted from 0, has done all that stood before it.
    void AsetaAiemmatTaskitSuoritetuksiPrestigella(int planet);
    // For developers.
    void AsetaKaikkiPisteetMainTask();

    // In place of the one that is on, if any.
    static void StartNewRace(const RaceData& /*race*/) { UNBUILT; }

    std::vector<std::shared_ptr<SuoritettavaTask>> suoritettavat;  // the main task that the player is at, if any
    std::vector<std::shared_ptr<Quest>> Quests;
    std::unique_ptr<Race> ActiveRace;
    SuoritettavaTask* GetCurrentMainTask() const { return suoritettavat.empty() ? nullptr : suoritettavat[0].get(); }

    Event<> OnMainTaskChanged;  // the player has another one, or none any more
    Event<SuoritettavaTask&> OnMainTaskPiste;
    Event<Quest&> OnQuestPointsAdd;
    Event<SuoritettavaTask&> OnTaskCompleted;  // a main task or a quest

private:
    struct Report {
        TaskTyyppi tyyppi;
        BigDouble increment;
        bool kokoSumma;
        std::string targetID;
        int subtype;

        // Whether it still counts for that task.
        bool IsFor(const SuoritettavaTask& task) const;
    };
    void InitMainTasks();
    // Once the rest of the game can tell how far the player is.
    void StartMainTasks();
    const TaskData* HaeSeuraavaSuorittamatonMainTask() const;
    static BigDouble GetCurrentScore(const TaskData& task);
    bool IsDone(const TaskData& task) const;
    void AsetaTaskSuoritetuksi(const TaskData& task);
    static void CountCompleted(const SuoritettavaTask& task);
    void InitQuests();
    void LoadRace();
    void FlushPendingMainTaskPoints();
    void HandleSharedTaskPointsGainedInEvent();

    void AddMainTaskPoint(const Report& report);
    void AddQuestPoints(const Report& report);
    void RememberForMainGame(const Report& report);
    void AddTaskPoint(SuoritettavaTask& task, const Report& report);

    std::vector<std::string> suoritetut;  // IDs of the main tasks that are done
    bool mainTasksInitialized = false;
    std::vector<Report> pendingMainTaskPoints;  // until the main tasks are there

    METHODS(AsetaKaikkiPisteetMainTask)
    COMPONENT(TaskController, Component)
};
