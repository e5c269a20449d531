#pragma once

#include <stdlib.h>

#include <stdexcept>
#include <string>

#include "engine/files/Files.h"

// A new empty folder that goes away with the test.
class TempFolder {
public:
    // `parent` may be a place in memory, for tests that write thousands of files.
    explicit TempFolder(const std::string& parent = "/tmp") : path(parent + "/mining-test-XXXXXX") {
        if (!mkdtemp(path.data())) throw std::runtime_error("no folder can be made in " + parent);
    }
    ~TempFolder() { Files::Delete(path); }
    TempFolder(const TempFolder&) = delete;

    std::string operator/(const std::string& name) const { return path + "/" + name; }
    operator const std::string&() const { return path; }

private:
    std::string path;
};
