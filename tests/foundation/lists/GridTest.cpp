#include "foundation/lists/Grid.h"

using testing::ElementsAre;

namespace {

TEST(Grid, LiesInSavesRowByRow) {
    Grid<int> grid(3, 2, {1, 2, 3, 4, 5});
    EXPECT_EQ(grid.At(2, 0), 3);
    EXPECT_EQ(grid.At(0, 1), 4);
    EXPECT_THAT(grid.Values(), ElementsAre(1, 2, 3, 4, 5, 0));
    EXPECT_EQ(grid.Height(), 2);
    EXPECT_FALSE(grid.Contains(3, 0));
    EXPECT_EQ(Utils::StrSplit2D("1,2,3|4,5,0"), grid);
    EXPECT_THROW(Utils::StrSplit2D("1,2|3"), std::exception);
}

}  // namespace
