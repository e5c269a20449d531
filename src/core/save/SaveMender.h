#pragma once

#include <string>

// Gets out of a damaged save file what can still be understood.
namespace SaveMender {

struct Mended {
    std::string json;      // empty if nothing makes sense
    bool isWhole = false;  // nothing is missing after all, and nothing else has taken its place
};
// `stored` is the file as it lies on disk, and `dayBefore` what it said in the last copy of the save, if it has one.
Mended Mend(const std::string& stored, const std::string& dayBefore = "");

}  // namespace SaveMender
