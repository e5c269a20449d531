#include "tasks/TasksData.h"

#include <algorithm>

#include "foundation/lists/Lists.h"

void TasksData::Complete() {
    for (TaskData& task : mainTasks) {
        const TaskAlias* alias = HaeVastaavaAlias(task.tyyppi);
        if (!alias) continue;
        if (!task.kuva) task.kuva = alias->kuva;
        if (task.nimi.key.empty()) task.nimi = alias->nimi;
        if (task.description.key.empty()) task.description = alias->description;
    }
}

const TaskAlias* TasksData::HaeVastaavaAlias(TaskTyyppi tyyppi) const {
    return FindBy(aliakset, &TaskAlias::tyyppi, tyyppi);
}

int TasksData::HaeTaskIndIDlla(const std::string& ID) const {
    auto task = std::ranges::find(mainTasks, ID, &TaskData::ID);
    return task == mainTasks.end() ? -1 : static_cast<int>(task - mainTasks.begin());
}

std::string MainTaskResolverData::GetStartTaskIDByPlanet(int planet) const {
    if (planet < startResolverAtPlanet || resolvePoints.empty()) return {};
    return RowFor(resolvePoints, &PlanetResolveMainTask::tillPlanet, planet).startTaskID;
}
