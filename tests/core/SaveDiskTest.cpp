#include "core/SaveDisk.h"

#include <fcntl.h>
#include <sys/stat.h>
#include <sys/syscall.h>
#include <sys/wait.h>
#include <unistd.h>

#include <cerrno>
#include <future>

#include "core/DataControl.h"
#include "core/SharedSaveData.h"
#include "engine/app/Clock.h"
#include "engine/app/Log.h"
#include "engine/numbers/Random.h"
#include "tests/ExpectError.h"
#include "tests/core/SavesTest.h"

using testing::AnyOf;
using testing::Optional;

namespace {

// Called before each step that changes what is on disk.
std::function<void()> beforeStep;

void Step() {
    if (beforeStep) beforeStep();
}

}  // namespace

// These take the place of the system's own, for the whole test program.
extern "C" {
int fsync(int) {
    Step();
    return 0;  // only a power cut would show the difference, and tests needn't wait for it
}
int rename(const char* from, const char* to) noexcept {
    Step();
    return static_cast<int>(syscall(SYS_renameat2, AT_FDCWD, from, AT_FDCWD, to, 0));
}
int unlink(const char* path) noexcept {
    Step();
    return static_cast<int>(syscall(SYS_unlinkat, AT_FDCWD, path, 0));
}
int unlinkat(int folder, const char* path, int flags) noexcept {
    Step();
    return static_cast<int>(syscall(SYS_unlinkat, folder, path, flags));
}
int remove(const char* path) noexcept {
    int result = unlink(path);
    return result != 0 && errno == EISDIR ? rmdir(path) : result;
}
}

namespace {

class SaveDiskTest : public SavesTest {
protected:
    ~SaveDiskTest() override {
        beforeStep = nullptr;
        Clock::LetGo();
    }

    // Writes in a process of its own, which dies before that step. False once it comes to its end first.
    static bool WriteAndDie(const std::string& path, const std::string& text, int step) {
        pid_t child = fork();
        if (child == 0) {
            beforeStep = [step]() mutable {
                if (step-- == 0) _exit(1);
            };
            SaveDisk::Write(path, text);
            _exit(0);
        }
        int status = 0;
        waitpid(child, &status, 0);
        return WEXITSTATUS(status) == 1;
    }
    static std::string Read(const std::string& path) { return Files::Exists(path) ? SaveDisk::Read(path) : ""; }
};

}  // namespace

TEST_F(SaveDiskTest, LeavesAWholeFileWheneverTheAppDies) {
    std::string path = folder / "file.json";
    for (int step = 0, died = true; died; ++step) {
        Files::Delete(path);
        died = WriteAndDie(path, "first", step);
        ASSERT_TRUE(SaveDisk::RestoreBackup(path));
        EXPECT_THAT(Read(path), AnyOf(died ? "" : "first", "first")) << "dead at step " << step;
    }
    int deaths = 0;
    for (int first = 0, died = true; died; ++first) {
        std::string left = folder / "left", again = folder / "again";
        Files::Delete(left);
        SaveDisk::Write(left + "/file.json", "old");
        died = WriteAndDie(left + "/file.json", "new", first);
        // The next start may write before it has read anything, and die as well.
        for (int second = 0, diedAgain = true; diedAgain; ++second, ++deaths) {
            Files::Delete(again);
            Files::Copy(left, again);
            diedAgain = WriteAndDie(again + "/file.json", "newer", second);
            ASSERT_TRUE(SaveDisk::RestoreBackup(again + "/file.json"));
            EXPECT_THAT(Read(again + "/file.json"), AnyOf(died ? "old" : "new", diedAgain ? "new" : "newer", "newer"))
                << "dead at steps " << first << " and " << second;
        }
    }
    EXPECT_GT(deaths, 50);
}

TEST_F(SaveDiskTest, ClearsUpAfterAnInterruptedWriting) {
    struct {
        const char *main, *newer, *older, *used;
    } cases[] = {
        {"main", "new", "", "main"}, {"", "new", "old", "old"},   {"main", "", "old", "main"},
        {"", "", "old", "old"},      {"ma", "new", "old", "old"},  // from a version that copied the old file back
        {"", "new", "", ""},
    };
    std::string path = folder / "file.json";
    for (const auto& [main, newer, older, used] : cases) {
        Files::Delete(path);
        if (*main) Files::Write(path, main);
        if (*newer) Files::Write(path + ".new", newer);
        if (*older) Files::Write(path + ".old", older);
        EXPECT_TRUE(SaveDisk::RestoreBackup(path));
        EXPECT_EQ(Files::Read(path).value_or(""), used);
        EXPECT_FALSE(Files::Exists(path + ".old"));
        EXPECT_FALSE(Files::Exists(path + ".new"));
    }
}

TEST_F(SaveDiskTest, AutosavesWhileTheGameGoesOn) {
    Clock::Hold(Clock::UtcNow());
    SaveS::SetKey("k", 1);
    SaveS::SerializeFiles(true);
    std::promise<void> diskIsReady;
    beforeStep = [ready = diskIsReady.get_future().share()] { ready.wait(); };
    SaveS::SetKey("k", 2);
    Clock::Advance(std::chrono::seconds(90));
    SaveS::SerializeFiles();
    SaveS::SetKey("k", 3);  // belongs to the next save
    EXPECT_EQ(Json("DefFile"), R"({"k":1})");
    diskIsReady.set_value();
    EXPECT_TRUE(SaveS::FinishWriting());
    EXPECT_EQ(Json("DefFile"), R"({"k":2})");
}

TEST_F(SaveDiskTest, StoresTheTextWithAChecksum) {
    std::string path = folder / "file";
    auto read = [&](const std::string& stored) {
        Files::Write(path, stored);
        return SaveS::ReadDataFromPath(path);
    };
    SaveS::WriteFile("abc", "abc", SaveFolder::Default);
    EXPECT_THAT(Files::Read(SaveS::GetPath("abc", SaveFolder::Default)), Optional(std::string("YWJj38712")));
    struct stat info;
    ASSERT_EQ(stat(SaveS::GetPath("abc", SaveFolder::Default).c_str(), &info), 0);
    EXPECT_EQ(info.st_mode & 0777, 0600u);  // nobody else's business
    EXPECT_EQ(read("YWJj38712"), "abc");
    EXPECT_EQ(read("YWJj38713"), "abc");
    EXPECT_EQ(read("0===="), "");
    EXPECT_EQ(read("0="), "");
    EXPECT_EQ(read("\xEF\xBB\xBF{}"), "{}");
    EXPECT_THROW(read("YW?j38712"), std::runtime_error);
    EXPECT_THROW(read("YWJ38712"), std::runtime_error);
}

TEST_F(SaveDiskTest, NeverOverwritesWhatItCantRead) {
    std::string path = SaveS::GetPath("DefFile", SaveFolder::Default);
    for (const char* damaged : {"", "%%%%%%%%%", "[1]", "{\"k\": ", "{\"k\"} 5"}) {
        Files::Write(path, damaged);
        StartAgain();
        ExpectError("DefFile");
        EXPECT_EQ(SaveS::GetInt("k"), 0);
        EXPECT_NE(SaveS::GetString("ShowErrorMessage"), "");
        SaveS::SerializeFiles(true);
        EXPECT_THAT(Files::Read(path + ".bad"), Optional(std::string(damaged)));
    }
    EXPECT_THAT(Files::Read(path + ".bad3"), Optional(std::string("[1]")));

    // A record loses only the field that makes no sense.
    Files::Write(SaveS::GetPath("SharedData", SaveFolder::Default), R"({"diamonds": "many", "IAPCount": 2})");
    StartAgain();
    ExpectError("SharedData:1: diamonds");
    EXPECT_EQ(DataControl::SharedSave()->IAPCount, 2);
    EXPECT_TRUE(Files::Exists(SaveS::GetPath("SharedData", SaveFolder::Default) + ".bad"));
}

TEST_F(SaveDiskTest, SurvivesAThousandDamages) {
    Log::Listen(nullptr);  // errors are what this is about
    auto shared = DataControl::SharedSave();
    shared->finishedEvents.resize(2);
    shared->sharedTaskPointsGainedInEvent[3] = {40, true};
    SaveS::SetKey("coins", BigDouble(1.5, 40));
    SaveS::SetArray("list", std::vector<int>{1, 2, 3});
    SaveS::SetKey("nested", DataNode::Parse(R"([{"a": [1.5, null, true]}, "Mäki"])"));
    SaveS::SerializeFiles(true);
    std::string keys = SaveS::GetPath("DefFile", SaveFolder::Default);
    std::string record = SaveS::GetPath("SharedData", SaveFolder::Default);
    std::vector<std::string> whole = {*Files::Read(keys), Json("DefFile"), *Files::Read(record), Json("SharedData")};

    SeededRandom random(7);
    for (int i = 0; i < 1000; ++i) {
        std::string text = whole[i % 4];
        int size = static_cast<int>(text.size()), at = random.Range(0, size);
        switch (random.Range(0, 4)) {
            case 0:
                text.resize(at);
                break;
            case 1:
                text.erase(at, random.Range(1, 20));
                break;
            case 2:
                text.insert(at, text.substr(random.Range(0, size), random.Range(1, 50)));
                break;
            default:
                for (int hits = random.Range(1, 5); hits > 0; --hits)
                    text[random.Range(0, size)] = static_cast<char>(random.Range(0, 256));
        }
        const std::string& path = i % 4 < 2 ? keys : record;
        Files::Write(path, text);
        StartAgain();
        SaveS::GetBigDouble("coins");
        SaveS::GetIntArray("list", 3);
        DataControl::SharedSave();
        ASSERT_TRUE(Files::Read(path) == text || Files::Read(path + ".bad") == text) << "lost: " << text;
    }
    EXPECT_TRUE(SaveS::SerializeFiles(true));
    StartAgain();
    EXPECT_EQ(DataControl::SharedSave()->timewarps.size(), 10);
}
