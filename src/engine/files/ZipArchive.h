#pragma once

#include <cstdint>
#include <string>

// Zip archives of whole folders, such as the saves that testers hand each other. Both calls work where they are
// called: give a large folder to another thread.
namespace ZipArchive {

// Packs everything below `folder` into a new archive. Links are left out.
bool Create(const std::string& archive, const std::string& folder);

// Unpacks into `folder`, replacing files of the same names. An archive may come from anyone, so one that holds a link,
// a name that leads out of the folder, or more than `mostBytes` unpacked is refused whole, before anything is written.
bool Extract(const std::string& archive, const std::string& folder, uint64_t mostBytes = 256 << 20);

}  // namespace ZipArchive
