#include "engine/app/LogFile.h"

#include <gmock/gmock.h>
#include <unistd.h>

#include "engine/app/Log.h"
#include "tests/engine/files/TempFolder.h"

using testing::ExitedWithCode;
using testing::HasSubstr;

// The log takes the whole process's terminal, so another one has to write it.
TEST(LogFile, TellsNewsAndStaysShort) {
    TempFolder folder;
    std::string file = folder / "log.txt";
    auto write = [&] {
        Log::KeepIn(file);
        for (int i = 0; i < 1500; ++i) {
            Log::Info("saved");
            Log::Error("a fault{:>500}", i);
        }
        _exit(0);
    };
    EXPECT_EXIT(write(), ExitedWithCode(0), "");

    std::string now = *Files::Read(file), before = *Files::Read(file + ".old");
    EXPECT_THAT(now, HasSubstr("1499\n"));
    EXPECT_GT(before.size(), 400'000);
    EXPECT_LT(now.size() + before.size(), 1'100'000);
    EXPECT_EQ(before.find("saved"), before.rfind("saved"));
}
