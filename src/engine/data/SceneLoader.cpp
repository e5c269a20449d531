#include "engine/data/SceneLoader.h"

#include <set>

#include "engine/app/Clock.h"
#include "engine/data/Prototype.h"
#include "engine/data/Reader.h"

SceneLoader::ReadFiles SceneLoader::Read(const std::string& name) {
    ReadFiles files;
    std::set<std::string> known;
    auto collect = [&](auto& self, const DataNode& node) -> void {
        if (const DataNode* used = node.Find("use"); used && known.insert(used->Text()).second) {
            DataNode file = ReadDataFile("templates/" + used->Text() + ".json");
            self(self, file);
            files.templates.emplace_back(used->Text(), std::move(file));
        }
        if (const DataNode* children = node.Find("children")) {
            for (const DataNode& child : children->Items()) self(self, child);
        }
    };
    files.scene = ReadDataFile("scenes/" + name + ".json");
    collect(collect, files.scene);
    return files;
}

void SceneLoader::LoadAtOnce(std::string newName) {
    *this = {};
    name = std::move(newName);
}

void SceneLoader::LoadInBackground(std::string newName) {
    *this = {};
    name = std::move(newName);
    inBackground = true;
    reading = InBackground([name = name] { return Read(name); });
}

float SceneLoader::Progress() const {
    return files ? (1 + templatesBuilt) / (1.0f + files->templates.size()) : 0;
}

bool SceneLoader::TakeFinished(std::string& scene, std::vector<GameObject*>& objects) {
    if (!IsLoading()) return false;
    if (inBackground) {
        if (!files) {
            if (!reading->IsDone()) return false;
            files = reading->Result();
            for (auto& [used, file] : files->templates) Prototype::KeepFile(used, std::move(file));
        }
        const std::int64_t end = Clock::Ticks() + Clock::ticksPerSecond / 250;
        while (templatesBuilt < files->templates.size()) {
            Prototype::Get(files->templates[templatesBuilt++].first);
            if (Clock::Ticks() > end) return false;
        }
    }
    DataNode file = inBackground ? std::move(files->scene) : ReadDataFile("scenes/" + name + ".json");
    bool readable = !file.Children().empty();
    if (readable) {
        objects = Prototype::BuildScene(name, file);
        scene = name;
    }
    *this = {};
    return readable;
}
