#pragma once

#include <optional>
#include <string>

#include "core/save/SaveDisk.h"
#include "engine/routines/Task.h"
#include "foundation/texts/Language.h"
#include "foundation/time/DateTime.h"
#include "progression/ProgressPoint.h"

// Save folders that aren't being played, such as checkpoints, and how one of them comes to be played.
namespace SaveUtils {

// -- what can be said of one; these raise an error where a file is there but can't be read --

ProgressPoint ProgressInPath(const std::string& path);
// The same of one that isn't on disk yet.
ProgressPoint ProgressIn(const SaveChanges& save);
// The version of the game that played it last.
std::optional<std::string> VersionInPath(const std::string& path);
// When it was saved last, by the player's clock.
std::optional<DateTime> DateInPath(const std::string& path);

// The language that somebody plays in who has this save open right now: nothing is touched, and what can't be read at
// this moment is no error.
Language LanguageOfOpenGame(const std::string& path);

// The player goes on with that one, by GameSwitch::GoToSave. Fails, and nothing happens, if the folder holds none. Its
// game may go on as if no time had passed since.
Task<> ReplaceMainSaveWith(std::string path, bool passTime = true);

// -- others get a copy --

// Takes the player's account out of a copied folder, and the name under which he is measured. For every copy that
// leaves his device and his own cloud save: whoever has the account's id can sign in with it.
void RemoveAccount(const std::string& path);

}  // namespace SaveUtils
