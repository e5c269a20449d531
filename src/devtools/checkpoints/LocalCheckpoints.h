#pragma once

#include <string>
#include <vector>

#include "devtools/checkpoints/Checkpoint.h"

// Checkpoints on this device: folders below "Checkpoints", each with a file of facts beside it. What can't be done
// throws, with words for a developer; then, and wherever the app ends, all others are as they were.
namespace LocalCheckpoints {

std::string CheckpointPath();
// In the order in which they were made. One that can't be read is there too, without facts.
std::vector<Checkpoint> All();

// Of the game as it is now. A name is one that any disk and the file store can have.
void Create(const std::string& name);
void Delete(const std::string& name);
// "Save1", or the next number that is free.
std::string UnusedName();

// Copies of saves that lie beside the player's own are checkpoints of an earlier version: they move here.
void TakeOverOldOnes();
// Raises an error for what is no name.
void CheckName(const std::string& name);

}  // namespace LocalCheckpoints
