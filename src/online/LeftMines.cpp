#include "online/LeftMines.h"

#include <algorithm>

#include "core/save/SaveFile.h"
#include "core/save/SaveS.h"
#include "core/save/SaveUtils.h"
#include "engine/app/Log.h"
#include "engine/data/DataNode.h"
#include "engine/files/Preferences.h"

namespace LeftMines {
namespace {

// Whoever begins on a new phone plays a little before he fetches his own mine.
constexpr double SECONDS_TILL_MISSED = 600;
// Before the mine's id. Another device may ask him, too.
const std::string REFUSED = "MineRefused";

LeftMine Describe(SaveHistory::Day save) {
    const std::optional<std::string>& json = save.files.at(SaveS::GetPath("SharedData", SaveFolder::Default));
    const SaveFile shared(DataNode::Parse(json.value(), DataNode::Repeated::KeepLast));
    const MineFacts facts{.progress = SaveUtils::ProgressIn(save.files),
                          .secondsPlayed = shared.GetDouble("playtime"),
                          .id = shared.GetString("analyticsUserID")};
    return {facts, shared.GetString("cloudPlayer"), std::move(save)};
}

}  // namespace

// Of each mine, those are forgotten that have nothing which a later one lacks.
Task<std::vector<LeftMine>> Find() {
    return InBackground([] {
        std::vector<LeftMine> all;
        for (SaveHistory::Day& save : SaveHistory::ListLeft()) {
            try {
                LeftMine left = Describe(std::move(save));
                const bool isIncluded = std::ranges::any_of(all, [&](const LeftMine& later) {
                    return later.facts.id == left.facts.id && !left.facts.HasMoreThan(later.facts);
                });
                if (isIncluded) {
                    SaveHistory::ForgetLeft(left.save.time);
                } else {
                    all.push_back(std::move(left));
                }
            } catch (const std::exception& error) {
                Log::Warning("A mine that the player has left can't be read: {}", error.what());
            }
        }
        return all;
    });
}

bool IsWorthAQuestion(const LeftMine& left) {
    if (Preferences::Has(REFUSED + left.facts.id)) return false;
    const MineFacts here = MineFacts::OfHere();
    const bool isAnother = left.facts.id != here.id && left.facts.secondsPlayed >= SECONDS_TILL_MISSED;
    return isAnother || left.facts.HasMoreThan(here);
}

void Leave(const std::string& id) {
    Preferences::Delete(REFUSED + id);
    Preferences::Save();
}

void Refuse(const std::string& id) {
    Preferences::SetInt(REFUSED + id, 1);
    Preferences::Save();
}

}  // namespace LeftMines
