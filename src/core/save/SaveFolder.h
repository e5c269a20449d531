#pragma once

#include <string>

#include "engine/data/Enum.h"

// Where the player's progress lies: that of the main game, and inside it that of the event being played.
ENUM(SaveFolder, Default = 1, Event)

namespace SaveFolderExtensions {

constexpr SaveFolder DefaultFolder() {
    return SaveFolder::Default;
}
// The folder's own name. Raises an error for a value that is no folder.
std::string Name(SaveFolder folder);
std::string Path(SaveFolder folder);

}  // namespace SaveFolderExtensions
