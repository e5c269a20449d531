#pragma once

#include <string>

// Small settings of this device, kept apart from the saves: they belong to the machine, not to the player's game.
// A value asked for as another kind than it was set counts as missing.
namespace Preferences {

int GetInt(const std::string& key, int missing = 0);
std::string GetText(const std::string& key, const std::string& missing = "");
void SetInt(const std::string& key, int value);
void SetText(const std::string& key, const std::string& value);
bool Has(const std::string& key);
void Delete(const std::string& key);

// Writes what changed. The app does so when it pauses or quits; call it for what must not be lost in a crash.
void Save();
// Forgets what wasn't saved and reads the file again when next asked, as a new start of the game does.
void Reload();

}  // namespace Preferences
