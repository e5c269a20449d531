#pragma once

#include <functional>
#include <string>
#include <utility>
#include <vector>

#include "engine/data/Enum.h"

// What is written beside a copy of a save, in this order: how far it is, of which version, and so on. Lists show the
// first of them.
using CheckpointMetadata = std::vector<std::pair<std::string, std::string>>;

// A copy of somebody's whole save, to go on from.
struct Checkpoint {
    std::string name;
    CheckpointMetadata metadata;  // empty if there is none
    std::string path;             // where it lies, on the device or in the file store

    // Empty if that isn't written.
    std::string Fact(const std::string& key) const;
};

ENUM(CheckpointSortOption, Default, Date, Progress)
// Default leaves them as they are; those of which it isn't known come first.
void SortCheckpoints(std::vector<Checkpoint>& checkpoints, CheckpointSortOption by);

namespace CheckpointFacts {

// Of the game that is played now, as it is saved.
CheckpointMetadata OfPlayedGame();
// What can be read in a folder that holds a save.
CheckpointMetadata OfFolder(const std::string& path);
// What a developer has written into the name of an archive: "Crab v5.1.2 3.7.26_ G1-P2-L30.zip".
CheckpointMetadata ResolveMetadataFromFoldername(const std::string& folderName);

std::string ToJson(const CheckpointMetadata& metadata);
// Empty for what makes no sense.
CheckpointMetadata FromJson(const std::string& json);

}  // namespace CheckpointFacts
