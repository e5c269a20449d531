#pragma once

#include <string>
#include <unordered_map>
#include <vector>

#include "tasks/LaterGalaxies.h"
#include "tasks/TaskData.h"

// How all tasks of a kind look and read, unless one has texts or a picture of its own.
struct TaskAlias {
    TaskTyyppi tyyppi = TaskTyyppi::tapOre;
    Asset<Sprite> kuva;
    LocalizedString nimi, description;
    bool useProgressUI = true;              // a banner tells of each step; off for what happens all the time
    LocalizedString raceName, raceMission;  // of a race for it
    FIELDS(tyyppi, kuva, nimi, description, useProgressUI, raceName, raceMission)
};

// Where players of earlier versions go on in today's tasks, by the farthest planet that they have seen.
struct MainTaskResolverData {
    struct PlanetResolveMainTask {
        int tillPlanet = 0;
        std::string startTaskID;
        FIELDS(tillPlanet, startTaskID)
    };
    int startResolverAtPlanet = 4;  // who hasn't come that far begins with the first
    std::vector<PlanetResolveMainTask> resolvePoints;
    FIELDS(startResolverAtPlanet, resolvePoints)

    // Empty for the first.
    std::string GetStartTaskIDByPlanet(int planet) const;
};

// The main tasks, in the order in which they lead the player through the planets.
struct TasksData {
    std::vector<TaskAlias> aliakset;
    std::vector<TaskData> mainTasks;
    LaterGalaxies laterGalaxies;
    MainTaskResolverData mainTaskResolverV4;
    FIELDS(aliakset, mainTasks, laterGalaxies, mainTaskResolverV4)

    // Goes on with the later galaxies, and gives each task the looks of its kind.
    void Complete();

    const TaskAlias* HaeVastaavaAlias(TaskTyyppi tyyppi) const;
    // -1 if there is none.
    int HaeTaskIndIDlla(const std::string& ID) const;

private:
    std::unordered_map<std::string, int> places;  // in mainTasks, by ID
};
