#pragma once

#include <string>

#include "core/save/SaveDisk.h"

// Which copies in the cloud the player's mine goes on from: the one that was found there last, and those on their way.
// Each has a name that no other has. They are remembered in the save, as that is true of this mine only: when another
// one is played here, or an earlier day of it, the same copy is a stranger, and the player is asked about it.
namespace CloudCopies {

bool Knows(const std::string& copy);
// That one is there, so those before it are gone.
void OnFound(const std::string& copy);
// A name for a new one.
std::string NameNext();
// Whoever plays that save goes on from this copy.
void PutInto(SaveChanges& save, const std::string& copy);

}  // namespace CloudCopies
