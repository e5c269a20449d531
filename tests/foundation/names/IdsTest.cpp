#include "engine/app/Clock.h"
#include "foundation/names/IIDObject.h"
#include "foundation/names/Ids.h"

using testing::MatchesRegex;

namespace {

TEST(Ids, TagTheMoment) {
    using namespace std::chrono;
    Clock::Hold(sys_days(2024y / October / 14) + 13h + 32min + 3s + 125ms);
    EXPECT_EQ(Utils::GenerateDateTag(), "125/48723/288/24");
    Clock::LetGo();
    EXPECT_THAT(Utils::GenerateRandomIDWithPrefix("Div_", 7, "XYZ"), MatchesRegex("Div_[XYZ]{7}"));
}

TEST(Ids, NameTheRowsOfDataFiles) {
    struct Row {
        std::string id;
        const std::string& GetID() const { return id; }
        void SetID(const std::string& newID) { id = newID; }
    };
    EXPECT_EQ(Utils::GeneroiUudenID(std::vector<Row>{{"a_2"}, {"a_3"}}, "a"), "a_4");
    std::vector<Row> rows{{"x_0"}, {""}, {""}};
    Utils::GenerateIDs(rows, "x");
    EXPECT_EQ(rows[1].id + rows[2].id, "x_1x_2");
}

}  // namespace
