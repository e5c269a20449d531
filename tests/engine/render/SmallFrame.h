#pragma once

#include <gtest/gtest.h>

#include "engine/render/Painter.h"
#include "engine/render/Screen.h"

// A frame of 40 × 30 pixels whose colours can be asked for. Every atlas page is a red square, 8 pixels both ways, whose
// right half is green and whose uppermost quarter is empty.
class SmallFrame : public testing::Test {
protected:
    static constexpr int width = 40, height = 30;

    static void SetUpTestSuite() {
        screen = std::make_unique<Screen>("Test", width, height, Screen::Kind::Memory);
        owner = std::make_unique<Painter>(ReadPage);
        // So that it knows the frame's size, whichever test comes first.
        owner->Begin(width, height);
        owner->Finish();
    }
    static void TearDownTestSuite() {
        owner.reset();
        screen.reset();
    }

    static Atlas::Page ReadPage(int) {
        Atlas::Page page{8, 8, std::vector<uint8_t>(8 * 8 * 4)};
        for (int i = 16; i < 64; i++) page.pixels[i * 4 + (i % 8 < 4 ? 0 : 1)] = page.pixels[i * 4 + 3] = 255;
        return page;
    }

    static std::string At(int x, int y) {
        Atlas::Page frame = owner->Read();
        const uint8_t* pixel = &frame.pixels[((height - 1 - y) * width + x) * 4];
        return fmt::format("{:02x}{:02x}{:02x}", pixel[0], pixel[1], pixel[2]);
    }

    static inline const std::string black = "000000", white = "ffffff", red = "ff0000", green = "00ff00",
                                    blue = "0000ff";

    Painter& painter = *owner;

private:
    static inline std::unique_ptr<Screen> screen;
    static inline std::unique_ptr<Painter> owner;
};
