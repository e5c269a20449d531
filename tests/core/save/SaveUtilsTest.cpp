#include "core/save/SaveUtils.h"

#include "core/DataControl.h"
#include "core/SharedSaveData.h"
#include "core/save/JsonSHelper.h"
#include "tests/ExpectError.h"
#include "tests/core/save/SavesTest.h"

using testing::HasSubstr;
using testing::Not;

namespace {

class SaveUtilsTest : public SavesTest {
protected:
    bool Restore(const std::string& json) {
        auto task = JsonSHelper::DeserializeFilesToDirectoryAsync(copy, json);
        FinishBackgroundWork();
        RunPostedFunctions();
        return task.Result();
    }
    std::tuple<int, int, int> Progress() {
        ProgressPoint point = SaveUtils::ProgressInPath(main);
        return {point.kaivoslevel, point.prestige, point.galaxy};
    }

    std::string main = SaveFolderExtensions::Path(SaveFolder::Default), copy = folder / "copy";
};

}  // namespace

TEST_F(SaveUtilsTest, CarriesAWholeFolderAsOneText) {
    SaveS::SetKey("k", 1);
    SaveS::SetKey("k", 2, SaveFolder::Event);
    SaveS::SerializeFiles(true);
    Files::Write(main + "/notes.txt", "no save");
    Files::Write(copy + "/DefFile.json", "old");
    std::string json = JsonSHelper::SerializeFilesInDirectory(main);
    EXPECT_TRUE(Restore(json));
    EXPECT_EQ(SaveS::ReadDataFromPath(copy + "/DefFile.json"), R"({"k":1})");
    EXPECT_EQ(SaveS::ReadDataFromPath(copy + "/EventSave/DefFile.json"), R"({"k":2})");
    EXPECT_EQ(JsonSHelper::SerializeFilesInDirectory(copy), json);
}

TEST_F(SaveUtilsTest, RestoresNothingThatIsDamagedOrLeavesTheFolder) {
    for (const char* json : {
             R"({"good.json": "1", "../bad.json": "2"})",
             R"({"good.json": "1", "/tmp/bad.json": "2"})",
             R"({"good.json": "1", "subdirectories": {"..": {"bad.json": "2"}}})",
             R"({"good.json": "1", "subdirectories": {"a": {"b.json": 5}}})",
             R"({"good.json": "1")",
             R"(["good.json"])",
         }) {
        ExpectError("DeserializeFilesToDirectoryAsync fail");
        EXPECT_FALSE(Restore(json)) << json;
    }
    EXPECT_FALSE(Files::Exists(copy));
    Files::MakeFolder(copy + "/taken.json");
    ExpectError("Can't write");
    ExpectError("the disk refuses taken.json");
    EXPECT_FALSE(Restore(R"({"taken.json": "1"})"));
}

TEST_F(SaveUtilsTest, TellsWhatAFolderHolds) {
    EXPECT_EQ(Progress(), std::tuple(0, 0, 0));
    EXPECT_EQ(SaveUtils::VersionInPath(main), std::nullopt);
    SaveS::SetKey("Prestige", 2);
    SaveS::SerializeFiles(true);
    EXPECT_EQ(Progress(), std::tuple(0, 0, 0));
    EXPECT_EQ(SaveUtils::DateInPath(main), std::nullopt);
    DateTime now = DateTime::LocalNow();
    SaveS::SetKey("KaivosLevel", 30);
    SaveS::SetKey("EdellinenDateTime", now.ToBinaryString());
    DataControl::SharedSave()->lastVersion = "5.4.3";
    SaveS::SerializeFiles(true);
    EXPECT_EQ(Progress(), std::tuple(30, 2, 0));
    EXPECT_EQ(SaveUtils::VersionInPath(main), "5.4.3");
    EXPECT_EQ(SaveUtils::DateInPath(main), now);
}

TEST_F(SaveUtilsTest, GivesNobodyThePlayersAccount) {
    auto shared = DataControl::SharedSave();
    shared->cloudAuthID = "secret";
    shared->isCloudUserCreated = true;
    shared->diamonds = 5;
    SaveS::SerializeFiles(true);
    ASSERT_TRUE(SaveS::CopyToDir(main, copy));
    Files::Write(copy + "/SharedData.json.bad", "secret");
    SaveUtils::RemoveAccount(copy);
    EXPECT_THAT(SaveS::ReadDataFromPath(copy + "/SharedData.json"),
                AllOf(HasSubstr("\"diamonds\":5"), Not(HasSubstr("secret"))));
    EXPECT_FALSE(Files::Exists(copy + "/SharedData.json.bad"));
    EXPECT_THAT(Json("SharedData"), HasSubstr("secret"));

    Files::MakeFolder(copy + "/SharedData.json.new.part");  // so the disk refuses the file
    ExpectError("Can't write");
    EXPECT_THROW(SaveUtils::RemoveAccount(copy), std::runtime_error);
}
