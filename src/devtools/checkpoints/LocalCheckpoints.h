#pragma once

#include <string>
#include <vector>

#include "devtools/checkpoints/Checkpoint.h"

// Checkpoints on this device: folders below "Checkpoints", each with a file of facts beside it. What can't be done
// throws, with words for a developer; then all is as it was.
namespace LocalCheckpoints {

std::string CheckpointPath();
// In the order in which they were made.
std::vector<Checkpoint> All();

// Of the game as it is now. A name is one that any disk and the file store can have.
Checkpoint Create(const std::string& name);
void Delete(const std::string& name);
// "Save1", or the next number that is free.
std::string UnusedName();

// Copies of saves that lie beside the player's own are checkpoints of an earlier version: they move here.
void TakeOverOldOnes();
// Raises an error for what is no name.
void CheckName(const std::string& name);

}  // namespace LocalCheckpoints
