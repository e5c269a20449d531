#pragma once

#include <deque>
#include <string>

#include "engine/app/Log.h"

namespace Log {

struct Line {
    Level level;
    std::string text;
};

// What the log has told of late, for whoever can't look into it.
struct Latest {
    std::deque<Line> lines;  // the oldest first
    int count = 0;           // of all lines since the start
    int errors = 0;          // how many of those were errors
};
Latest GetLatest();
// Only the number of lines: whether there is anything new.
int Count();

}  // namespace Log
