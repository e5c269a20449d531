#include "platform/Rumble.h"

#include <SDL.h>

#include <memory>

namespace {

struct Feel {
    Uint16 strength;  // of the motors, out of 65535
    Uint32 milliseconds;
};
constexpr Feel feels[] = {{12000, 25}, {28000, 45}, {60000, 90}};

struct Close {
    void operator()(SDL_GameController* controller) const { SDL_GameControllerClose(controller); }
};
std::unique_ptr<SDL_GameController, Close> open;

std::vector<Pulse>* pretended = nullptr;

// The one in the player's hand; else the first that can rumble. Null if there is none.
SDL_GameController* Controller() {
    // Looking for them takes a moment, so only those pay for it who want to feel something.
    static const bool isStarted = SDL_InitSubSystem(SDL_INIT_GAMECONTROLLER) == 0;
    if (!isStarted) return nullptr;
    if (open && SDL_GameControllerGetAttached(open.get())) return open.get();
    open = nullptr;
    for (int i = 0; i < SDL_NumJoysticks() && !open; ++i) {
        if (!SDL_IsGameController(i)) continue;
        open.reset(SDL_GameControllerOpen(i));
        if (open && !SDL_GameControllerHasRumble(open.get())) open = nullptr;
    }
    return open.get();
}

}  // namespace

bool Rumble::IsAvailable() {
    return pretended || Controller();
}

void Rumble::Play(Pulse pulse) {
    if (pretended) return pretended->push_back(pulse);
    const Feel& feel = feels[static_cast<int>(pulse)];
    if (SDL_GameController* controller = Controller())
        SDL_GameControllerRumble(controller, feel.strength, feel.strength, feel.milliseconds);
}

void Rumble::Pretend(std::vector<Pulse>* played) {
    pretended = played;
}
