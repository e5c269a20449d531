#pragma once

#include <string>

#include "core/save/SaveDisk.h"

// What the player's mine knows of the cloud. All of it is remembered in the save, as it is true of this mine only: when
// another one is played here, or an earlier day of it, the same copy is a stranger, and the player is asked about it.
namespace CloudCopies {

// -- which copies his mine goes on from: each has a name that no other has --

// Older ones stay known: the cloud may have to go back to a backup of itself.
bool Knows(const std::string& copy);
// A name for a new one; it should be on disk by then.
std::string NameNext();
void PrepareNext();

// -- about which one he has been asked --

// He has seen that copy beside his mine, and goes on with his. The copy is known by what the cloud tells of it.
void Settle(const std::string& metadata);
bool IsSettled(const std::string& metadata);

// -- who brought it here: empty if it began on this device, and so belongs to whoever plays here --

const std::string& Player();
// He goes on with it, whoever brought it.
void Adopt();

// After damage the copy there may have more than his mine: he is asked again about whatever is there.
void Forget();
void ForgetIn(SaveChanges& save);

// -- another mine is to take the place of his --

// It comes from that copy in the cloud of that player.
void PutInto(SaveChanges& save, const std::string& copy, const std::string& player);
// He has preferred it to the copy that is there now.
void SettleIn(SaveChanges& save, const std::string& metadata);

}  // namespace CloudCopies
