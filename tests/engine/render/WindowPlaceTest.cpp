#include "engine/render/WindowPlace.h"

#include <gtest/gtest.h>

namespace {

TEST(WindowPlace, AlwaysLiesOnAScreenOfToday) {
    const WindowPlace laptop{0, 40, 1366, 700}, large{1366, 40, 1920, 1040};
    struct Case {
        const char* when;
        WindowPlace left;
        std::vector<WindowPlace> screens;
        WindowPlace found;
    };
    const Case cases[] = {
        {"where he left it", {1500, 60, 540, 960}, {laptop, large}, {1500, 60, 540, 960}},
        {"the large screen was taken away", {1500, 60, 540, 960}, {laptop}, {486, 40, 393, 700}},
        {"a panel has come", {800, 20, 350, 700}, {laptop}, {800, 40, 350, 700}},
        {"half of it hangs over the edge", {1100, 200, 500, 600}, {laptop}, {866, 140, 500, 600}},
        {"it was as wide as the large screen", {0, 40, 1920, 700}, {laptop}, {0, 40, 1366, 498}},
        {"nobody knows the screens", {10, 10, 540, 960}, {}, {10, 10, 540, 960}},
    };
    for (const Case& one : cases) EXPECT_EQ(one.left.FittedTo(one.screens), one.found) << one.when;
}

}  // namespace
