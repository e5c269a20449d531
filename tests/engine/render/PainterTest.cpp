#include "engine/render/Painter.h"

#include <random>

#include "tests/engine/render/SmallFrame.h"

// Each of them as on a GPU, and as where the processor draws.
class PainterTest : public SmallFrame, public testing::WithParamInterface<bool> {
protected:
    Painter painter{ReadPage, GetParam()};

    static Sprite Picture(int page = 0) { return {"", page, {8, 8}, {{0, 0}, {1, 1}}, {0, 0}, {}}; }
};

TEST_P(PainterTest, ChangesPicturesByTheirMaterial) {
    struct Case {
        const char* what;
        Material material;
        std::string left, right, above;
    };
    const Case cases[] = {
        {"nothing", {}, red, green, blue},
        {"darken", {.darken = 0.6f}, "660000", "006600", blue},
        {"grey", {.grey = 1}, "4c4c4c", "969696", blue},
        {"flash", {.flash = 1, .flashColor = {1, 1, 0, 1}}, "ffff00", "ffff00", blue},
        {"glow", {.glow = 1}, "ff00ff", "00ffff", blue},
        {"recolour", {.red = {1, 1, 1, 1}, .green = {0, 0, 0, 1}}, white, black, blue},
        {"hole", {.hole = {4, 8}, .holeAt = {6, 4}}, red, blue, blue},
    };
    for (const Case& c : cases) {
        painter.Begin(40, 30);
        painter.Clear({0, 0, 1, 1});
        painter.Draw(Picture(), {}, {}, &c.material);
        painter.Finish();
        EXPECT_EQ(At(1, 3), c.left) << c.what;
        EXPECT_EQ(At(6, 3), c.right) << c.what;
        EXPECT_EQ(At(1, 7), c.above) << c.what;
    }
}

TEST_P(PainterTest, CutsToMasksInsideMasks) {
    painter.Begin(40, 30);
    painter.BeginMask();
    painter.Draw(Picture(), {});
    painter.Draw(Picture(), {});  // a shape may cover itself
    painter.BeginMasked();
    painter.Fill({{0, 0}, {20, 20}}, {}, {1, 1, 1, 1});
    painter.BeginMask();
    painter.Fill({{2, 0}, {20, 20}}, {}, {});
    painter.BeginMasked();
    painter.Fill({{0, 0}, {20, 20}}, {}, {0, 0, 1, 1});
    painter.EndMask();
    painter.Fill({{0, 0}, {8, 1}}, {}, {1, 0, 0, 1});
    painter.EndMask();
    painter.Fill({{12, 0}, {14, 14}}, {}, {0, 1, 0, 1});
    painter.Finish();

    EXPECT_EQ(At(1, 3), white);
    EXPECT_EQ(At(3, 3), blue);
    EXPECT_EQ(At(3, 7), black) << "the picture is empty there";
    EXPECT_EQ(At(9, 3), black);
    EXPECT_EQ(At(3, 0), red) << "the inner mask is over";
    EXPECT_EQ(At(13, 10), green) << "both are over";
}

TEST_P(PainterTest, DrawsManyPicturesInOneCall) {
    painter.Begin(40, 30);
    for (int page = 0; page < 100; page++) {
        painter.Fill({{0, 0}, {8, 8}}, {}, {});
        painter.Draw(Picture(page), {}, {1, 1, 1, page == 99 ? 1.f : 0.5f});
    }
    painter.Finish();
    EXPECT_EQ(At(1, 3), red);
    EXPECT_EQ(painter.Calls(), 1);
}

// Each of these pictures has one colour, so any other that is seen shines through from a neighbour.
TEST_P(PainterTest, KeepsPicturesApartFromNearAndFar) {
    auto colorOf = [](int page) { return uint32_t(page * 7919 % 0xFFFFFF); };
    auto readPage = [&](int page) {
        Atlas::Page picture{1 + page * 137 % 900, 1 + page * 91 % 500, {}};
        for (int i = 0; i < picture.width * picture.height; i++)
            for (int shift : {16, 8, 0, -1})
                picture.pixels.push_back(shift < 0 ? 255 : uint8_t(colorOf(page) >> shift));
        return picture;
    };
    Painter colorful(readPage, GetParam());
    for (float side : {40.f, 30.f, 11.3f}) {
        for (int page = 0; page < 60; page++) {
            Sprite sprite = Picture(page);
            sprite.size = {side, side};
            colorful.Begin(40, 30);
            colorful.Draw(sprite, {});
            colorful.Finish();
            int last = std::min(int(side), height) - 1;
            for (auto [x, y] : {std::pair(0, 0), std::pair(last, last)})
                ASSERT_EQ(At(x, y), fmt::format("{:06x}", colorOf(page))) << "picture " << page << ", size " << side;
        }
    }
}

TEST_P(PainterTest, FillsAnAreaWithWhatItLooksAt) {
    painter.Begin(40, 30);
    painter.Look({{100, 0}, {110, 30}}, {{20, 0}, {40, 30}});
    painter.Clear({0, 0, 1, 1});
    painter.Draw(Picture(), {1, 0, 0, 1, 101, 0});
    painter.Finish();
    EXPECT_EQ(At(19, 3), black) << "outside of the area";
    EXPECT_EQ(At(21, 3), blue);
    EXPECT_EQ(At(23, 3), red) << "twice as wide";
    EXPECT_EQ(At(31, 3), green);
}

TEST_P(PainterTest, SpendsNothingOnWhatIsHidden) {
    const Material iced{.ice = 1};  // takes a call of its own where the processor draws
    for (float opacity : {1.f, 0.5f}) {
        painter.Begin(40, 30);
        painter.Draw(Picture(), {}, {}, &iced);
        painter.Fill({{0, 0}, {40, 30}}, {}, {1, 1, 1, opacity});
        painter.Finish();
        EXPECT_EQ(painter.Calls(), opacity == 1 || GetParam() ? 1 : 2) << opacity;
        EXPECT_EQ(At(1, 3) == white, opacity == 1);
    }
}

// Heaps of pictures with ragged outlines, some mirrored, some with effects that change nothing: whatever the painter
// leaves out, cuts or draws earlier, each pixel shows the topmost picture that isn't empty there.
TEST_P(PainterTest, ShowsOfAHeapWhatLiesOnTop) {
    constexpr int side = 32, pictures = 12;
    auto isSolid = [](int page, int x, int y) { return (x - page) * (x - page) + y * y * (page % 3) < 700; };
    auto colorOf = [](int page) { return uint32_t(0x3050FF + page * 0x0F1000); };
    auto readPage = [&](int page) {
        Atlas::Page picture{side, side, {}};
        for (int i = 0; i < side * side; i++)
            for (int shift : {16, 8, 0, -1}) {
                const int part = shift < 0 ? 255 : int(colorOf(page) >> shift & 255);
                picture.pixels.push_back(isSolid(page, i % side, i / side) ? uint8_t(part) : 0);
            }
        return picture;
    };
    Painter heaping(readPage, GetParam());
    const Material unseen{.shimmer = 1e-6f};
    std::mt19937 dice(1);
    auto roll = [&](int from, int to) { return from + int(dice() % unsigned(to - from)); };
    for (int heap = 0; heap < 40; heap++) {
        std::array<std::array<uint32_t, width>, height> expected{};
        heaping.Begin(width, height);
        for (int i = 0; i < 15; i++) {
            const int page = roll(0, pictures), left = roll(-side, width), bottom = roll(-side, height);
            const bool mirrored = roll(0, 2);
            Sprite sprite = Picture(page);
            sprite.size = {side, side};
            heaping.Draw(sprite, {mirrored ? -1.f : 1.f, 0, 0, 1, float(mirrored ? left + side : left), float(bottom)},
                         {}, roll(0, 2) ? &unseen : nullptr);
            for (int y = std::max(bottom, 0); y < std::min(bottom + side, height); y++)
                for (int x = std::max(left, 0); x < std::min(left + side, width); x++)
                    if (isSolid(page, mirrored ? left + side - 1 - x : x - left, bottom + side - 1 - y))
                        expected[y][x] = colorOf(page);
        }
        heaping.Finish();
        const Atlas::Page frame = heaping.Read();
        for (int y = 0; y < height; y++)
            for (int x = 0; x < width; x++)
                for (int part = 0; part < 3; part++)
                    ASSERT_NEAR(frame.pixels[((height - 1 - y) * width + x) * 4 + part],
                                int(expected[y][x] >> (16 - part * 8) & 255), 2)
                        << "at " << x << ", " << y << " of heap " << heap;
    }
}

INSTANTIATE_TEST_SUITE_P(Drawn, PainterTest, testing::Bool(),
                         [](const auto& test) { return test.param ? "ByGpu" : "ByProcessor"; });
