#include "core/save/SaveFile.h"

#include "core/GameStats.h"
#include "tests/ExpectError.h"
#include "tests/core/save/SavesTest.h"

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

class SaveFileTest : public SavesTest {
protected:
    void WriteAndReadAgain() {
        ASSERT_TRUE(SaveS::SerializeFiles(true));
        StartAgain();
    }
    // A save as another version of the game may have left it.
    void Begin(const std::string& json) { SaveS::WriteFile("DefFile", json, SaveFolder::Default); }
};

}  // namespace

TEST_F(SaveFileTest, KeepsEveryKindOfValue) {
    DateTime date = DateTime(2024, 10, 14, 3, 0, 0, 7200) + 0.5;
    SaveS::SetKey("int", -5);
    SaveS::SetKey("double", 0.1);
    SaveS::SetKey("float", 2.0f);
    SaveS::SetKey("text", "Mäki \"|\n");
    SaveS::SetKey("half a letter", "a\xC3");
    SaveS::SetKey("big", BigDouble(1.25, 300));
    SaveS::SetKey("date", date);
    SaveS::SetArray("ints", std::vector<int>{1, -2});
    SaveS::SetArray("texts", std::vector<std::string>{"", "b"});
    SaveS::SetFloatArray("floats", {0.1f, 3});
    WriteAndReadAgain();

    EXPECT_EQ(SaveS::GetInt("int"), -5);
    EXPECT_EQ(SaveS::GetDouble("double"), 0.1);
    EXPECT_EQ(SaveS::GetString("float"), "2");
    EXPECT_EQ(SaveS::GetString("text"), "Mäki \"|\n");
    EXPECT_TRUE(SaveS::GetString("half a letter").starts_with("a"));
    EXPECT_EQ(SaveS::GetBigDouble("big"), BigDouble(1.25, 300));
    EXPECT_EQ(SaveS::Get<DateTime>("date"), date);
    EXPECT_EQ(SaveS::Get<DateTime>("date").Offset(), 7200);
    EXPECT_THAT(SaveS::GetIntArray("ints"), ElementsAre(1, -2));
    EXPECT_THAT(SaveS::GetStringArray("texts"), ElementsAre("", "b"));
    EXPECT_THAT(SaveS::GetFloatArray("floats"), ElementsAre(0.1f, 3));
    EXPECT_EQ(SaveS::GetInt("none", 9), 9);
    SaveS::DeleteKey("int");
    EXPECT_FALSE(SaveS::HasKey("int"));
}

TEST_F(SaveFileTest, ConvertsNumbersAndNeverFails) {
    Begin(R"({"2.5": 2.5, "3.5": 3.5, "text": "12", "true": true, "null": null, "word": "x", "large": 3e9,
              "list": [1]})");
    const std::pair<const char*, int> ints[] = {{"2.5", 2}, {"3.5", 4}, {"text", 12}, {"true", 1}, {"null", 0}};
    for (auto [key, value] : ints) {
        EXPECT_EQ(SaveS::GetInt(key, 7), value) << key;
        EXPECT_EQ(SaveS::GetBigDouble(key, 7), SaveS::GetDouble(key, 7)) << key;
    }
    for (const char* key : {"word", "large", "list"}) {
        ExpectError(key);
        EXPECT_EQ(SaveS::GetInt(key, 7), 7) << key;
    }
    ExpectError("word");
    EXPECT_EQ(SaveS::GetDouble("word", 7), 7);
    ExpectError("Invalid type for GetBigDouble");
    EXPECT_EQ(SaveS::GetBigDouble("word", 7), 7);
    ExpectError("Invalid type for GetValueAs<int>");
    EXPECT_EQ(SaveS::Get<int>("text", 7), 7);
}

TEST_F(SaveFileTest, NoAmountStaysImpossible) {
    for (const char* damaged :
         {R"("NaN")", R"("Infinity")", R"("-Infinity")", R"("-2.5E+30")", "-7", R"({"mantissa": -1, "exponent": 3})"}) {
        Begin(fmt::format(R"({{"coins": {}}})", damaged));
        StartAgain();
        ExpectError("Invalid type for GetBigDouble");
        EXPECT_EQ(SaveS::GetBigDouble("coins", 5), 5) << damaged;
        EXPECT_FALSE(SaveS::HasKey("coins")) << damaged << " is told of once";
    }
    Begin(R"({"seconds": "NaN", "west": -3.5})");
    StartAgain();
    ExpectError("seconds");
    EXPECT_EQ(SaveS::GetDouble("seconds", 5), 5);
    EXPECT_EQ(SaveS::GetDouble("west"), -3.5);

    SaveS::WriteFile("Stats", R"({"galaxyBrainsEarned": "NaN", "workersRecruited": "Infinity", "oretaps": 3})",
                     SaveFolder::Default);
    for (const char* field : {"galaxyBrainsEarned", "workersRecruited"}) ExpectError(field);
    const auto stats = SaveS::GetFile<GameStats>("Stats");
    EXPECT_EQ(stats->galaxyBrainsEarned, 0);
    EXPECT_EQ(stats->workersRecruited, 0);
    EXPECT_EQ(stats->oretaps, 3);
}

TEST_F(SaveFileTest, ReadsBigNumbersOfOldSaves) {
    Begin(R"({"coins": {"mantissa": 1.5, "exponent": 12}})");
    EXPECT_EQ(SaveS::GetBigDouble("coins"), 1.5e12);
    WriteAndReadAgain();
    EXPECT_EQ(Json("DefFile"), R"({"coins":"1.5E+12"})");
}

TEST_F(SaveFileTest, FitsListsToTheirLength) {
    Begin(R"({"three": "1|2|3", "empty": "", "hole": "1||3"})");
    EXPECT_THAT(SaveS::GetIntArray("three", 5, 9), ElementsAre(1, 2, 3, 9, 9));
    EXPECT_THAT(SaveS::GetIntArray("three", 2), ElementsAre(1, 2));
    EXPECT_THAT(SaveS::GetIntArray("empty"), IsEmpty());
    EXPECT_THAT(SaveS::GetFloatArray("empty"), IsEmpty());
    EXPECT_THAT(SaveS::GetStringArray("empty"), ElementsAre(""));
    ExpectError("GetIntArray failed:  is not a valid int");
    EXPECT_THAT(SaveS::GetIntArray("hole"), IsEmpty());
}
