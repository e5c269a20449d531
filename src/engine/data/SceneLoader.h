#pragma once

#include <optional>
#include <string>
#include <vector>

#include "engine/data/DataNode.h"
#include "engine/routines/Task.h"

class GameObject;

// Turns a scene's file into objects, at once or in small steps over many frames.
class SceneLoader {
public:
    void LoadAtOnce(std::string name);
    void LoadInBackground(std::string name);
    bool IsLoading() const { return !name.empty(); }
    // How much of its work is done, from 0 to 1.
    float Progress() const;

    // Called once a frame. Says yes when the new scene's objects are built; one that can't be read never comes.
    bool TakeFinished(std::string& scene, std::vector<GameObject*>& objects);

private:
    // The scene's file and those of all templates it uses. Any thread may read them.
    struct ReadFiles {
        DataNode scene;
        std::vector<std::pair<std::string, DataNode>> templates;  // those that others use come first
    };
    static ReadFiles Read(const std::string& name);

    std::string name;
    bool inBackground = false;
    std::optional<Task<ReadFiles>> reading;
    std::optional<ReadFiles> files;
    std::size_t templatesBuilt = 0;
};
