#include "tasks/TasksData.h"

#include <algorithm>
#include <iterator>

#include "foundation/lists/Lists.h"

void TasksData::Complete() {
    std::ranges::copy(laterGalaxies.Tasks(), std::back_inserter(mainTasks));
    for (TaskData& task : mainTasks) {
        places.emplace(task.ID, static_cast<int>(places.size()));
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
    const auto place = places.find(ID);
    return place == places.end() ? -1 : place->second;
}

std::string MainTaskResolverData::GetStartTaskIDByPlanet(int planet) const {
    if (planet < startResolverAtPlanet || resolvePoints.empty()) return {};
    return RowFor(resolvePoints, &PlanetResolveMainTask::tillPlanet, planet).startTaskID;
}
