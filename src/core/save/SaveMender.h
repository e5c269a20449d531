#pragma once

#include <string>

// Gets out of a damaged save file what can still be understood.
namespace SaveMender {

struct Mended {
    std::string json;      // empty if nothing makes sense
    bool isWhole = false;  // nothing is missing after all
};
// `stored` is the file as it lies on disk.
Mended Mend(const std::string& stored);

}  // namespace SaveMender
