#pragma once

#include <string>
#include <vector>

#include "core/save/SaveHistory.h"
#include "engine/routines/Task.h"
#include "online/MineFacts.h"

// A mine that was left for another one.
struct LeftMine {
    MineFacts facts;
    std::string player;  // whose cloud it came from; empty if it began on this device
    // What is to be played; no files if it is in the player's cloud.
    SaveHistory::Day save;
};

// What a tap under the wrong mine would cost the player for good, if nobody kept it: he is asked about it once more at
// the next start. Only a mine that he has hardly played, or that goes on in his own, isn't worth that question.
namespace LeftMines {

// Those on this device.
Task<std::vector<LeftMine>> Find();
// It is another mine, or an earlier or later day of his with something that he lacks.
bool DiffersFromHis(const LeftMine& left);
// And he would miss it.
bool HasWhatHisLacks(const LeftMine& left);
// The same, unless he has refused it.
bool IsWorthAQuestion(const LeftMine& left);

// He leaves it, or says a second time that he doesn't want it.
void Leave(const std::string& id);
void Refuse(const std::string& id);

}  // namespace LeftMines
