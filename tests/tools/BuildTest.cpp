#include "engine/files/Files.h"
#include "tests/Quoted.h"
#include "tests/engine/files/TempFolder.h"

namespace {

// A checkout that was copied with its build builds its own sources, not those it was copied from; wherever it lies.
TEST(Build, BelongsToItsOwnCheckout) {
    TempFolder folder;
    std::string first = folder / "my games", second = folder / "Käse";
    Files::Copy(PROJECT_FOLDER "/tools/build.sh", first + "/tools/build.sh");
    Files::Write(first + "/tools/packages.txt", "");
    Files::Write(first + "/CMakeLists.txt",
                 "cmake_minimum_required(VERSION 3.25)\nproject(Small NONE)\n"
                 "add_custom_target(mark COMMAND cmake -E touch ${CMAKE_SOURCE_DIR}/built)\n");
    auto build = [](const std::string& checkout) {
        std::string command = "bash -c 'source \"$0/tools/build.sh\"; build check mark' ";
        return std::system((command + Quoted(checkout) + " 2>/dev/null").c_str());
    };
    ASSERT_EQ(build(first), 0);
    ASSERT_TRUE(Files::Delete(first + "/built"));
    ASSERT_TRUE(Files::Copy(first, second));

    EXPECT_EQ(build(second), 0);
    EXPECT_TRUE(Files::Exists(second + "/built"));
    EXPECT_FALSE(Files::Exists(first + "/built"));
}

}  // namespace
