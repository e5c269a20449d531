#include "core/SaveDisk.h"

#include <stdexcept>

#include "core/ChecksummedBase64.h"
#include "core/SaveS.h"
#include "engine/app/Log.h"
#include "engine/files/Files.h"

namespace SaveDisk {

std::string GetNewPath(const std::string& path) {
    return path + ".new";
}
std::string GetOldPath(const std::string& path) {
    return path + ".old";
}

bool Write(const std::string& path, const std::string& json) {
    if (!RestoreBackup(path)) return false;
    std::string newPath = GetNewPath(path), oldPath = GetOldPath(path);
    if (!Files::Write(newPath, SaveS::Settings().UseObfuscation() ? ChecksummedBase64::Obfuscate(json) : json))
        return false;
    if (!Files::Exists(path)) return Files::Move(newPath, path);
    return Files::Move(path, oldPath) && Files::Move(newPath, path) && Files::Delete(oldPath);
}

std::string Read(const std::string& path) {
    std::optional<std::string> text = Files::Read(path);
    if (!text) throw std::runtime_error("the file can't be read");
    if (text->starts_with("\xEF\xBB\xBF")) text->erase(0, 3);
    if (text->empty() || text->starts_with('{') || text->starts_with('[')) return *text;
    return ChecksummedBase64::Deobfuscate(*text);
}

bool RestoreBackup(const std::string& path) {
    bool hasNew = Files::Exists(GetNewPath(path)), hasOld = Files::Exists(GetOldPath(path));
    if (!hasNew && !hasOld) return true;
    bool exists = Files::Exists(path);
    std::string name = path.substr(path.rfind('/') + 1);
    if (name.ends_with(".json")) name.resize(name.size() - 5);
    // Older versions of the game copied the old file back. One that died at it has left all three, and half a copy.
    if (hasOld && (hasNew || !exists)) {
        if (!Files::Move(GetOldPath(path), path)) return false;
        Log::Warning("Found {0}.old{1}, Restored from {0}.old", name, hasNew ? " and " + name + ".new" : "");
    } else if (exists) {
        Log::Warning("Found {0} and {0}.{1}. Removed {0}.{1}", name, hasNew ? "new" : "old");
    }
    RemoveBackupFiles(path);
    return true;
}

void RemoveBackupFiles(const std::string& path) {
    for (const std::string& leftover : {GetNewPath(path), GetOldPath(path)})
        if (Files::Exists(leftover)) Files::Delete(leftover);
}

void PutAside(const std::string& path, Aside what) {
    std::string kept = path + ".bad";
    if (Files::Exists(kept + "2")) Files::Move(kept + "2", kept + "3");
    if (Files::Exists(kept)) Files::Move(kept, kept + "2");
    what == Aside::Copy ? Files::Copy(path, kept) : Files::Move(path, kept);
}

}  // namespace SaveDisk
