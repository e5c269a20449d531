// The game in its window.

#include <SDL.h>

#include <algorithm>
#include <cstdio>
#include <exception>

#include "engine/app/GameLoop.h"
#include "engine/app/Log.h"
#include "engine/app/LogFile.h"
#include "engine/app/Memory.h"
#include "engine/audio/Audio.h"
#include "engine/files/Files.h"
#include "engine/render/Atlas.h"
#include "engine/render/Screen.h"
#include "tasks/tutorial/TutorialControl.h"

namespace {

constexpr const char* title = "Mining Game";
constexpr const char* iconName = "icons/cart";

// The log has a file of its own, so that the terminal is left for what concerns the player.
void Tell(const std::string& text) {
    std::puts(text.c_str());
    Log::Info("{}", text);
}

// Says why the game can't start, and whether the player wants to try again.
bool AskToRetry(const Screen& screen, const std::string& reason) {
    Tell(reason);
    const SDL_MessageBoxButtonData buttons[] = {{SDL_MESSAGEBOX_BUTTON_RETURNKEY_DEFAULT, 1, "Try again"},
                                                {SDL_MESSAGEBOX_BUTTON_ESCAPEKEY_DEFAULT, 0, "Close"}};
    SDL_MessageBoxData box{SDL_MESSAGEBOX_ERROR, screen.Window(), title, reason.c_str(), 2, buttons, nullptr};
    int answer = 0;
    return SDL_ShowMessageBox(&box, &answer) == 0 && answer == 1;
}

// Who asks for a size gets just that, for this time only.
int Play(StartOptions options, bool asksForSize) {
    if (options.saveFolder.empty()) options.saveFolder = Files::HomeFolder("mining-game");
    Files::SetDataFolder(options.saveFolder);
    if (!options.dev) Log::KeepIn(Files::DataFolder() + "/log.txt");
    for (const std::string& folder : options.assetFolders) Files::AddAssetFolder(folder);
    TutorialControl::isForPlayers = true;
    Files::SetDataFolder(options.saveFolder);  // where the window's place is kept
    Screen screen(title, options.width, options.height);
    if (!asksForSize) screen.MoveTo(WindowPlace::Remembered(options.width, options.height));
    while (true) {
        std::string reason;
        try {
            GameLoop loop(screen, options);
            if (const Sprite* icon = Atlas::Find(iconName)) screen.SetIcon(*icon);
            Audio::Open();
            loop.Run();
            if (!asksForSize) WindowPlace::Remember(screen);
            return 0;
        } catch (const std::exception& error) {
            reason = error.what();
        }
        if (!AskToRetry(screen, reason)) return 1;
    }
}

}  // namespace

int main(int count, char** given) {
    Memory::UseLargePages();
    std::vector<std::string> arguments(given + 1, given + count);
    try {
        const bool asksForSize = std::ranges::count(arguments, "--size") > 0;
        StartOptions options = StartOptions::Take(arguments);
        if (!arguments.empty()) {
            std::fprintf(stderr, "\"%s\" is unknown. The game takes:\n%s", arguments[0].c_str(), StartOptions::help);
            return 1;
        }
        return Play(std::move(options), asksForSize);
    } catch (const std::exception& error) {
        Tell(error.what());
        return 1;
    }
}
