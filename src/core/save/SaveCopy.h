#pragma once

#include <stdexcept>
#include <string>

#include "core/save/SaveDisk.h"

// A whole save that comes from elsewhere: the player's cloud, or a tester. It travels as JsonSHelper writes it.
namespace SaveCopy {

// Only a newer version of the game can read it.
struct TooNew : std::runtime_error {
    using std::runtime_error::runtime_error;
};

// What is to be written for that save to take the place of the player's own. Anybody may have made the text, so all of
// it is looked at first: raises std::runtime_error for what isn't a whole save that this game can read.
SaveChanges Read(const std::string& serializedDirectory);

}  // namespace SaveCopy
