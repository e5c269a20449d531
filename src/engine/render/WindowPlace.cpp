#include "engine/render/WindowPlace.h"

#include <SDL.h>

#include <algorithm>

#include "engine/files/Preferences.h"
#include "engine/render/Screen.h"

namespace {

const char* const X = "WindowX";
const char* const Y = "WindowY";
const char* const WIDTH = "WindowWidth";
const char* const HEIGHT = "WindowHeight";
const char* const SHAPE = "WindowShape";
// The desktop puts a bar with the title on top, and tells its height only once the window is open.
constexpr int TITLE_BAR = 40;

// What panels and docks leave of each screen.
std::vector<WindowPlace> FreeScreens() {
    std::vector<WindowPlace> screens;
    for (int i = 0; i < SDL_GetNumVideoDisplays(); ++i) {
        SDL_Rect area;
        if (SDL_GetDisplayUsableBounds(i, &area) != 0) continue;
        screens.push_back({area.x, area.y + TITLE_BAR, area.w, area.h - TITLE_BAR});
    }
    return screens;
}

}  // namespace

WindowPlace WindowPlace::Remembered(int firstWidth, int firstHeight) {
    const std::vector<WindowPlace> screens = FreeScreens();
    // Without one of these the window was never here, and lies on no screen.
    constexpr int nowhere = 1 << 20;
    constexpr double partOfScreen = 0.9;
    const double room = screens.empty() ? 0 : screens.front().height * partOfScreen / firstHeight;
    const double growth = std::max(room, 1.0);
    const WindowPlace last{Preferences::GetInt(X, nowhere), Preferences::GetInt(Y, nowhere),
                           std::max(Preferences::GetInt(WIDTH, int(firstWidth * growth)), leastWidth),
                           std::max(Preferences::GetInt(HEIGHT, int(firstHeight * growth)), leastHeight),
                           Shape(Preferences::GetInt(SHAPE))};
    return last.FittedTo(screens);
}

void WindowPlace::Remember(const Screen& screen) {
    const WindowPlace place = screen.Place();
    Preferences::SetInt(X, place.x);
    Preferences::SetInt(Y, place.y);
    Preferences::SetInt(WIDTH, place.width);
    Preferences::SetInt(HEIGHT, place.height);
    Preferences::SetInt(SHAPE, int(place.shape));
    Preferences::Save();
}

WindowPlace WindowPlace::FittedTo(const std::vector<WindowPlace>& screens) const {
    if (screens.empty()) return *this;
    const double middleX = x + width / 2.0, middleY = y + height / 2.0;
    const auto own = std::ranges::find_if(screens, [&](const WindowPlace& screen) {
        return middleX >= screen.x && middleX < screen.x + screen.width && middleY >= screen.y &&
               middleY < screen.y + screen.height;
    });
    const WindowPlace& screen = own == screens.end() ? screens.front() : *own;
    const double scale = std::min({1.0, double(screen.width) / width, double(screen.height) / height});
    WindowPlace fitted{x, y, std::max(int(width * scale), 1), std::max(int(height * scale), 1), shape};
    const int roomX = std::max(screen.width - fitted.width, 0), roomY = std::max(screen.height - fitted.height, 0);
    const bool isLost = own == screens.end();
    fitted.x = isLost ? screen.x + roomX / 2 : std::clamp(x, screen.x, screen.x + roomX);
    fitted.y = isLost ? screen.y + roomY / 2 : std::clamp(y, screen.y, screen.y + roomY);
    return fitted;
}
