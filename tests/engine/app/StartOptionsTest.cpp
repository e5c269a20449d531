#include "engine/app/StartOptions.h"

#include "tests/engine/files/TempFolder.h"

namespace {

TEST(StartOptionsTest, PlayersMeetInAFileOrOnAServer) {
    const TempFolder folder;
    const auto read = [&](const std::string& place) {
        std::vector<std::string> arguments{"--cloud", place};
        const std::string given = StartOptions::Take(arguments).cloud;
        Files::Write(folder / "settings.json", R"({"cloud": ")" + place + "\"}");
        arguments = {"--settings", folder / "settings.json"};
        EXPECT_EQ(StartOptions::Take(arguments).settings["cloud"], given);
        return given;
    };
    EXPECT_EQ(read("https://game.example//"), "https://game.example");
    EXPECT_EQ(read("http://127.0.0.1:8737"), "http://127.0.0.1:8737");
    for (const char* file : {"cloud.db", "/tmp/a:b/cloud.db"}) EXPECT_EQ(read(file), file);
    for (const char* mistake : {"localhost:8737", "ftp://game.example", "HTTPS:/game.example", "game.example",
                                "game.example/mining/", "https://"}) {
        EXPECT_THROW(read(mistake), std::runtime_error) << mistake;
    }
    // Or a trial run would meet the real players.
    std::vector<std::string> mistyped{"--settings", folder / "setings.json"};
    EXPECT_THROW(StartOptions::Take(mistyped), std::runtime_error);
}

}  // namespace
