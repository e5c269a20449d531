#include "engine/data/DataNode.h"

namespace {

// Whoever sends such a question to a server mustn't keep it busy: each name was once compared with all before it.
TEST(DataNode, FindsRepeatedNamesAmongVeryMany) {
    std::string json = "{";
    for (int i = 0; i < 20'000; ++i) json += fmt::format(R"("{}": {}, )", i, i);
    const DataNode last = DataNode::Parse(json + R"("7": "again"})", DataNode::Repeated::KeepLast);
    EXPECT_EQ(last.Children().size(), 20'000u);
    EXPECT_EQ(last.Get("7").Text(), "again");
    EXPECT_EQ(last.Get("19999").Integer(), 19'999);
    EXPECT_THROW(DataNode::Parse(json + R"("7": "again"})"), std::runtime_error);
}

}  // namespace
