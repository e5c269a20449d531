#pragma once

#include <stdlib.h>

#include <string>

#include "engine/files/Files.h"

// A new empty folder that goes away with the test.
class TempFolder {
public:
    TempFolder() {
        char name[] = "/tmp/mining-test-XXXXXX";
        path = mkdtemp(name);
    }
    ~TempFolder() { Files::Delete(path); }
    TempFolder(const TempFolder&) = delete;

    std::string operator/(const std::string& name) const { return path + "/" + name; }
    operator const std::string&() const { return path; }

private:
    std::string path;
};
