#pragma once

#include <stdexcept>

// What Files::SetDataFolder throws if the folder belongs to another game that is open. Two in one folder would
// overwrite what the other one earned.
struct FolderInUse : std::runtime_error {
    using std::runtime_error::runtime_error;
};
