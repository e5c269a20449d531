#pragma once

#include <cstdint>
#include <map>
#include <string>

// Zip archives of whole folders, such as the saves that testers hand each other. All calls work where they are called:
// give a large folder to another thread.
namespace ZipArchive {

// Packs everything below `folder` into a new archive. Links are left out.
bool Create(const std::string& archive, const std::string& folder);

// The bytes of an archive that holds these files, by their names in it; empty if that can't be.
std::string Pack(const std::map<std::string, std::string>& files);

// Unpacks into `folder`, replacing files of the same names. An archive may come from anyone, so one that holds a link,
// a name that leads out of the folder, or more than `mostBytes` unpacked is refused whole, before anything is written.
bool Extract(const std::string& archive, const std::string& folder, uint64_t mostBytes = 256 << 20);

}  // namespace ZipArchive
