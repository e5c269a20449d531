#include "devtools/checkpoints/LocalCheckpoints.h"

#include <algorithm>
#include <stdexcept>

#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "core/SaveFolder.h"
#include "core/SaveS.h"
#include "engine/files/Files.h"

namespace LocalCheckpoints {
namespace {

constexpr const char* FACTS = ".meta";
// So a copy is called until it is whole.
constexpr const char* UNFINISHED = ".part";

std::string PathOf(const std::string& name) {
    return CheckpointPath() + "/" + name;
}

bool HoldsSave(const std::string& folder) {
    const std::vector<std::string> files = Files::List(folder);
    return files.empty() || std::ranges::any_of(files, [](const auto& file) { return file.ends_with("DefFile.json"); });
}

// Whole, or not at all.
void CopySave(const std::string& from, const std::string& to) {
    const std::string part = to + UNFINISHED;
    Files::Delete(part);
    if (!SaveS::CopyToDir(from, part) || !Files::Move(part, to)) {
        Files::Delete(part);
        throw std::runtime_error("Can't copy the save to " + to);
    }
}

}  // namespace

std::string CheckpointPath() {
    return Files::DataFolder() + "/Checkpoints";
}

std::vector<Checkpoint> All() {
    std::vector<Checkpoint> checkpoints;
    for (const std::string& name : Files::List(CheckpointPath(), Files::Order::Oldest)) {
        const std::string folder = PathOf(name);
        if (!Files::IsFolder(folder) || name.ends_with(UNFINISHED) || !HoldsSave(folder)) continue;
        const std::string factsFile = folder + FACTS;
        if (!Files::Exists(factsFile)) {
            Files::Write(factsFile, CheckpointFacts::ToJson(CheckpointFacts::OfFolder(folder)));
        }
        checkpoints.push_back({name, CheckpointFacts::FromJson(Files::Read(factsFile).value_or("{}"))});
    }
    return checkpoints;
}

Checkpoint Create(const std::string& name) {
    CheckName(name);
    if (Files::Exists(PathOf(name))) throw std::runtime_error("Save directory: " + name + " already exists!");
    if (!DataControl::PC().SaveNow()) throw std::runtime_error("The disk refuses the save");
    CopySave(SaveFolderExtensions::Path(SaveFolder::Default), PathOf(name));
    const Checkpoint made{name, CheckpointFacts::OfPlayedGame()};
    Files::Write(PathOf(name) + FACTS, CheckpointFacts::ToJson(made.metadata));
    return made;
}

void Delete(const std::string& name) {
    CheckName(name);
    if (!Files::Delete(PathOf(name)) || !Files::Delete(PathOf(name) + FACTS)) {
        throw std::runtime_error("Can't delete " + PathOf(name));
    }
}

std::string UnusedName() {
    int number = 1;
    while (Files::Exists(PathOf("Save" + std::to_string(number)))) ++number;
    return "Save" + std::to_string(number);
}

void TakeOverOldOnes() {
    for (const std::string& name : Files::List(Files::DataFolder(), Files::Order::Oldest)) {
        const std::string folder = Files::DataFolder() + "/" + name;
        const bool isOne = Files::IsFolder(folder) && folder != SaveFolderExtensions::Path(SaveFolder::Default) &&
                           Files::Exists(folder + "/kartta2.json") && Files::Exists(folder + "/DefFile.json");
        if (!isOne) continue;
        if (!Files::Exists(PathOf(name))) CopySave(folder, PathOf(name));
        Files::Delete(folder);
    }
}

void CheckName(const std::string& name) {
    constexpr std::size_t longest = 80;
    const auto isWrong = [](unsigned char letter) {
        return letter < ' ' || letter == 127 || letter == '/' || letter == '\\';
    };
    if (name.empty() || name.size() > longest || name.starts_with('.') || std::ranges::any_of(name, isWrong)) {
        throw std::runtime_error("\"" + name + "\" can't be the name of a checkpoint");
    }
}

}  // namespace LocalCheckpoints
