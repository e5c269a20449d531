#include "engine/render/Painter.h"

#include "tests/engine/render/SmallFrame.h"

class PainterTest : public SmallFrame {
protected:
    static Sprite Picture(int page = 0) { return {"", page, {8, 8}, {{0, 0}, {1, 1}}, {0, 0}, {}}; }
};

TEST_F(PainterTest, ChangesPicturesByTheirMaterial) {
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

TEST_F(PainterTest, CutsToMasksInsideMasks) {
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

TEST_F(PainterTest, DrawsManyPicturesInOneCall) {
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
TEST_F(PainterTest, KeepsPicturesApartFromNearAndFar) {
    auto colorOf = [](int page) { return uint32_t(page * 7919 % 0xFFFFFF); };
    Painter colorful([&](int page) {
        Atlas::Page picture{1 + page * 137 % 900, 1 + page * 91 % 500, {}};
        for (int i = 0; i < picture.width * picture.height; i++)
            for (int shift : {16, 8, 0, -1})
                picture.pixels.push_back(shift < 0 ? 255 : uint8_t(colorOf(page) >> shift));
        return picture;
    });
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

TEST_F(PainterTest, DrawsPartsOfAMeshBetweenOtherThings) {
    std::vector<Quad> quads(20000, {Quad::Plain, {}, {{0, 0}, {1, 1}}, {1, 1, 1, 1}});
    quads.back() = {0, {{0, 0}, {1, 1}}, {{0, 0}, {8, 8}}, {}};
    auto mesh = painter.MakeMesh(quads);
    painter.Begin(40, 30);
    painter.Look({{0, 0}, {20, 30}}, {{20, 0}, {40, 30}});
    painter.Fill({{0, 0}, {20, 20}}, {}, {0, 0, 1, 1});
    painter.Draw(mesh, 1, quads.size() - 1, {1, 0, 0, 1, 2, 0});
    painter.Fill({{0, 0}, {20, 2}}, {}, {1, 1, 1, 1});
    painter.Finish();
    EXPECT_EQ(At(19, 3), black) << "outside of what is looked at";
    EXPECT_EQ(At(21, 3), blue);
    EXPECT_EQ(At(23, 3), red);
    EXPECT_EQ(At(23, 1), white);
}
