#pragma once

#include <vector>

class Screen;

// Where the game's window lies on the player's desktop, in the desktop's units with y down.
struct WindowPlace {
    // One that fills the screen still has a place of its own, to which it returns.
    enum class Shape { Own, Maximised, FullScreen };

    int x = 0, y = 0, width = 0, height = 0;
    Shape shape = Shape::Own;

    // Smaller than this nobody can play.
    static constexpr int leastWidth = 270, leastHeight = 480;

    // Where the player left the window, or in the middle of his first screen if this is its first time there: larger
    // than that size if the screen has much more room.
    static WindowPlace Remembered(int firstWidth, int firstHeight);
    // Keeps it for the next start.
    static void Remember(const Screen& screen);

    // All of it, in its old proportions, on the screen that has its middle. If none does, since a screen was taken
    // away, it goes to the middle of the first.
    WindowPlace FittedTo(const std::vector<WindowPlace>& screens) const;

    bool operator==(const WindowPlace&) const = default;
};
