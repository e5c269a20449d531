#pragma once

#include <string>

// How one save file is kept safe on disk. A new text is written beside the old one, as "….new"; then the old one steps
// aside, as "….old", until the new one has its name. So whenever the app or the device dies, a whole file is left, and
// what else lies around is cleared up before the next reading or writing.
namespace SaveDisk {

bool Write(const std::string& path, const std::string& json);
// The JSON text of a file, whichever form it is stored in. Raises std::runtime_error for what can't be read.
std::string Read(const std::string& path);

// Clears up after an interrupted writing. False if the only whole file left can't be given its name back.
bool RestoreBackup(const std::string& path);
void RemoveBackupFiles(const std::string& path);
std::string GetNewPath(const std::string& path);
std::string GetOldPath(const std::string& path);

// Keeps a damaged file, with the two damaged before it: perhaps somebody can save what is in it. The original goes, but
// for one that is still in use.
enum class Aside { Original, Copy };
void PutAside(const std::string& path, Aside what);

}  // namespace SaveDisk
