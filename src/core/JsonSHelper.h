#pragma once

#include <string>

#include "engine/routines/Task.h"

// A whole save folder as one text and back: the form in which saves travel to the player's cloud and to testers. Each
// file is in it just as it lies on disk.
namespace JsonSHelper {

constexpr const char* SUBDIRECTORY_KEY = "subdirectories";

std::string SerializeFilesInDirectory(const std::string& directoryPath, bool recurseSubdirectories = true,
                                      const std::string& searchPattern = "*.json");

// False if not everything in the text could be restored. The text may come from anyone, so nothing of one that is
// damaged, or that names a place outside the folder, is written. Files that it doesn't have stay.
Task<bool> DeserializeFilesToDirectoryAsync(std::string directoryPath, std::string serializedDirectory);

}  // namespace JsonSHelper
