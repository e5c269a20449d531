#include "core/save/SaveS.h"

#include "core/DataControl.h"
#include "core/GameStats.h"
#include "core/SharedSaveData.h"
#include "engine/app/Clock.h"
#include "tests/ExpectError.h"
#include "tests/core/save/SavesTest.h"

using testing::ElementsAre;
using SaveSTest = SavesTest;

TEST_F(SaveSTest, KeepsEachFolderToItself) {
    SaveS::SetKey("k", 1);
    SaveS::GetFile<GameStats>("Stats")->oretaps = 5;
    SaveS::CurrentSaveFolder = SaveFolder::Event;
    SaveS::SetKey("k", 2);
    SaveS::GetFile<GameStats>("Stats")->oretaps = 6;
    DataControl::SharedSave()->diamonds = 7;
    ASSERT_TRUE(SaveS::SerializeFiles(true));

    EXPECT_EQ(Json("DefFile"), R"({"k":1})");
    EXPECT_EQ(Json("DefFile", SaveFolder::Event), R"({"k":2})");
    EXPECT_FALSE(SaveS::FileExists("SharedData"));
    StartAgain();
    EXPECT_EQ(DataControl::SharedSave()->diamonds, 7);
    EXPECT_EQ(SaveS::GetFile<GameStats>("Stats")->oretaps, 5);
    EXPECT_EQ(SaveS::GetFile<GameStats>("Stats", SaveFolder::Event)->oretaps, 6);
    EXPECT_EQ(SaveS::GetInt("k", 0, SaveFolder::Event), 2);

    // The event's folder lies in the main game's, and goes with it.
    SaveS::DeleteAllFiles();
    EXPECT_FALSE(SaveS::FileExists("DefFile", SaveFolder::Event));
}

TEST_F(SaveSTest, ForgetsWhatWasNotWrittenWhenFilesAreReset) {
    SaveS::SetKey("k", 1);
    SaveS::SetKey("k", 1, SaveFolder::Event);
    auto held = DataControl::SharedSave();
    ASSERT_TRUE(SaveS::SerializeFiles(true));
    SaveS::SetKey("k", 2);
    SaveS::SetKey("k", 2, SaveFolder::Event);
    held->diamonds = 5;

    SaveS::ResetCachedFiles(SaveFolder::Event);
    EXPECT_EQ(SaveS::GetInt("k"), 2);
    EXPECT_EQ(SaveS::GetInt("k", 0, SaveFolder::Event), 1);
    SaveS::ResetCachedFiles();
    EXPECT_EQ(SaveS::GetInt("k"), 1);
    EXPECT_EQ(DataControl::SharedSave()->diamonds, 0);
    EXPECT_EQ(held->diamonds, 5);
}

TEST_F(SaveSTest, WritesNotTooOftenUnlessForced) {
    Clock::Hold(Clock::Utc(std::chrono::hours(500'000)));
    auto saved = [](int value, bool force) {
        SaveS::SetKey("k", value);
        SaveS::SerializeFiles(force);
        SaveS::FinishWriting();
        return Json("DefFile") == R"({"k":)" + std::to_string(value) + "}";
    };
    EXPECT_TRUE(saved(1, false));
    EXPECT_FALSE(saved(2, false));
    EXPECT_TRUE(saved(3, true));
    Clock::Advance(std::chrono::milliseconds(250));
    EXPECT_TRUE(saved(4, false));
    // The player has set the clock back.
    Clock::SetUtc(Clock::Utc(std::chrono::hours(400'000)));
    EXPECT_TRUE(saved(5, false));

    Clock::Advance(std::chrono::seconds(1));
    SaveS::blockSerialize = true;
    EXPECT_FALSE(saved(6, false));
    SaveS::InstaSerializeObject(std::vector<int>{1}, "list");
    EXPECT_FALSE(SaveS::FileExists("list"));
    EXPECT_TRUE(saved(7, true));
    Clock::LetGo();
}

TEST_F(SaveSTest, WritesSingleObjectsAtOnce) {
    SaveS::InstaSerializeObject(std::vector<std::string>{"a", "b"}, "list");
    StartAgain();
    EXPECT_THAT(SaveS::InstaDeserializeObject<std::vector<std::string>>("list"), ElementsAre("a", "b"));
    EXPECT_THAT(SaveS::InstaDeserializeObject<std::vector<std::string>>("none"), ElementsAre());
}

TEST_F(SaveSTest, DeletesFiles) {
    SaveS::SetKey("k", 1);
    SaveS::DeleteJsonFile("DefFile");  // never written: it stays in memory
    EXPECT_TRUE(SaveS::HasKey("k"));
    SaveS::SerializeFiles(true);
    // An interrupted writing mustn't bring it back.
    Files::Write(SaveS::GetPath("DefFile", SaveFolder::Default) + ".old", "{}");
    SaveS::DeleteJsonFile("DefFile");
    EXPECT_FALSE(SaveS::FileExists("DefFile"));
    EXPECT_FALSE(SaveS::HasKey("k"));
    SaveS::DeleteJsonFile("DefFile");
    SaveS::ResetCachedFiles();
    EXPECT_TRUE(SaveS::HasKey("k")) << "deleted, but not saved";
    SaveS::DeleteJsonFile("DefFile");
    SaveS::SerializeFiles(true);

    Files::Write(SaveS::GetPath("DefFile", SaveFolder::Default) + ".old", "{}");
    EXPECT_TRUE(SaveS::FileExists("DefFile"));
    EXPECT_FALSE(SaveS::FileExists("DefFile", {}, false));
}

TEST_F(SaveSTest, RefusesARecordOfAnotherKind) {
    SaveS::GetFile<GameStats>("Stats");
    EXPECT_THROW(SaveS::GetFile<SharedSaveData>("Stats"), std::logic_error);
}
