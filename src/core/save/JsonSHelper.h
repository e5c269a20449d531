#pragma once

#include <map>
#include <string>

#include "engine/routines/Task.h"

// A whole save folder as one text and back: the form in which saves travel to the player's cloud and to testers. Each
// file is in it just as it lies on disk.
namespace JsonSHelper {

constexpr const char* SUBDIRECTORY_KEY = "subdirectories";

std::string SerializeFilesInDirectory(const std::string& directoryPath, bool recurseSubdirectories = true,
                                      const std::string& searchPattern = "*.json");

// The files in such a text by their names: "DefFile.json", "EventSave/DefFile.json". Raises std::runtime_error for a
// text that is damaged, or that names a place outside the folder.
std::map<std::string, std::string> ReadFiles(const std::string& serializedDirectory);

// False if not everything in the text could be restored. The text may come from anyone, so nothing of one that is
// damaged, or that names a place outside the folder, is written. Files that it doesn't have stay.
Task<bool> DeserializeFilesToDirectoryAsync(std::string directoryPath, std::string serializedDirectory);

}  // namespace JsonSHelper
