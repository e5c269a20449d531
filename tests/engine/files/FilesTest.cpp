#include "engine/files/Files.h"

#include <fcntl.h>
#include <gmock/gmock.h>
#include <sys/file.h>
#include <sys/stat.h>
#include <unistd.h>

#include <filesystem>

#include "engine/files/FolderInUse.h"
#include "engine/files/Preferences.h"
#include "tests/ExpectError.h"
#include "tests/engine/files/TempFolder.h"

using testing::ElementsAre;
using testing::Optional;

TEST(Files, ReplacesAFileWholeOrNotAtAll) {
    TempFolder folder;
    std::string bytes("a\0\r\n\xff", 5), path = folder / "new/deep/file";
    ASSERT_TRUE(Files::Write(path, "old"));
    ASSERT_TRUE(Files::Write(path, bytes));
    EXPECT_THAT(Files::Read(path), Optional(bytes));
    EXPECT_THAT(Files::List(folder / "new/deep"), ElementsAre("file"));

    // The way to the new content is blocked, so the old must stay.
    ASSERT_TRUE(Files::MakeFolder(path + ".part"));
    ExpectError("Can't write");
    EXPECT_FALSE(Files::Write(path, "lost"));
    EXPECT_THAT(Files::Read(path), Optional(bytes));
    EXPECT_EQ(Files::Read(folder / "none"), std::nullopt);
    ExpectError("Can't read");
    EXPECT_EQ(Files::Read(folder), std::nullopt);
}

TEST(Files, HandlesWholeTrees) {
    TempFolder folder;
    Files::Write(folder / "save/b", "1");
    Files::Write(folder / "save/inner/a", "2");
    ASSERT_EQ(symlink("/etc", (folder / "save/link").c_str()), 0);

    EXPECT_TRUE(Files::Copy(folder / "save", folder / "kept/copy"));
    EXPECT_TRUE(std::filesystem::is_symlink(folder / "kept/copy/link"));
    Files::Write(folder / "target/old", "3");
    EXPECT_TRUE(Files::Move(folder / "save", folder / "target"));
    EXPECT_FALSE(Files::Exists(folder / "save"));
    EXPECT_THAT(Files::List(folder / "target"), ElementsAre("b", "inner", "link"));
    EXPECT_THAT(Files::Read(folder / "kept/copy/inner/a"), Optional(std::string("2")));
    ExpectError("Can't move");
    EXPECT_FALSE(Files::Move(folder / "save", folder / "target"));
    EXPECT_TRUE(Files::Exists(folder / "target"));

    using Clock = std::filesystem::file_time_type::clock;
    std::filesystem::last_write_time(folder / "target/inner", Clock::now() - std::chrono::hours(2));
    std::filesystem::last_write_time(folder / "target/b", Clock::now() - std::chrono::hours(1));
    EXPECT_TRUE(Files::Delete(folder / "target/link"));
    EXPECT_THAT(Files::List(folder / "target", Files::Order::Oldest), ElementsAre("inner", "b"));
    EXPECT_TRUE(Files::Exists("/etc"));
}

TEST(Files, NobodyElseReadsThePlayersFolder) {
    TempFolder folder;
    Files::SetDataFolder(folder / "mine");
    struct stat info;
    ASSERT_EQ(stat((folder / "mine").c_str(), &info), 0);
    EXPECT_EQ(info.st_mode & 0777, 0700u);
}

TEST(Files, OnlyOneGameMayUseAFolder) {
    TempFolder folder;
    Files::SetDataFolder(folder / "mine");
    const int other = open((folder / "mine/lock").c_str(), O_RDWR);
    EXPECT_NE(flock(other, LOCK_EX | LOCK_NB), 0) << "the second start doesn't notice the first";
    Files::SetDataFolder(folder / "other");
    EXPECT_EQ(flock(other, LOCK_EX | LOCK_NB), 0);
    EXPECT_THROW(Files::SetDataFolder(folder / "mine"), FolderInUse);
    EXPECT_EQ(Files::DataFolder(), folder / "other");
    close(other);
    Files::SetDataFolder(folder / "mine");
}

TEST(Preferences, KeepTheirKindAndOutliveTheGame) {
    TempFolder folder;
    Files::SetDataFolder(folder);
    Preferences::Reload();
    Preferences::SetInt("speed", 3);
    Preferences::SetText("name", "Ä\xff");
    Preferences::SetText("gone", "x");
    Preferences::Delete("gone");
    Preferences::Save();
    Preferences::SetInt("speed", 4);
    Preferences::Reload();

    EXPECT_EQ(Preferences::GetInt("speed"), 3);
    EXPECT_EQ(Preferences::GetInt("name", 7), 7);
    EXPECT_THAT(Preferences::GetText("name"), testing::StartsWith("Ä"));
    EXPECT_FALSE(Preferences::Has("gone"));

    Files::Write(folder / "preferences", "{ half a fi");
    Preferences::Reload();
    ExpectError("preferences can't be understood, line 1: not valid JSON");
    EXPECT_FALSE(Preferences::Has("speed"));
    EXPECT_TRUE(Files::Exists(folder / "preferences.broken"));
}
