#include "engine/input/WindowInput.h"

#include <SDL.h>

#include <algorithm>
#include <vector>

#include "engine/input/InputFeed.h"

namespace WindowInput {
namespace {

// The system's numbers of the fingers that are down; one that left leaves a gap for the next.
std::vector<SDL_FingerID> fingers;
constexpr SDL_FingerID nobody = -1;

int NumberOf(SDL_FingerID finger) {
    auto place = std::find(fingers.begin(), fingers.end(), finger);
    if (place == fingers.end()) {
        place = std::find(fingers.begin(), fingers.end(), nobody);
        if (place == fingers.end()) place = fingers.insert(place, nobody);
        *place = finger;
    }
    return static_cast<int>(place - fingers.begin()) + 1;
}

struct WindowSize {
    int width = 1, height = 1;  // in its own units
    float scale = 1;            // pixels to a unit

    explicit WindowSize(SDL_Window* window) {
        if (!window) return;
        int pixels;
        SDL_GetWindowSize(window, &width, &height);
        SDL_GetWindowSizeInPixels(window, &pixels, nullptr);
        scale = float(pixels) / std::max(width, 1);
    }
    Vector2 ToPixels(float x, float y) const { return {x * scale, (height - y) * scale}; }
};

Vector2 MouseAt(Uint32 window, int x, int y) {
    return WindowSize(SDL_GetWindowFromID(window)).ToPixels(x, y);
}
Vector2 FingerAt(const SDL_TouchFingerEvent& touch) {
    WindowSize size(SDL_GetWindowFromID(touch.windowID));
    return size.ToPixels(touch.x * size.width, touch.y * size.height);
}

Key KeyOf(const SDL_Keysym& key) {
    SDL_Keycode code = key.sym;
    // Where keys have letters of another alphabet, such as Russian, shortcuts go by what stands there in English.
    const bool isLetter = key.scancode >= SDL_SCANCODE_A && key.scancode <= SDL_SCANCODE_Z;
    if (isLetter && code > 0x7F) code = SDLK_a + (key.scancode - SDL_SCANCODE_A);
    auto within = [code](SDL_Keycode first, SDL_Keycode last, Key key) {
        return code >= first && code <= last ? Key(int(key) + code - first) : Key::none;
    };
    if (Key key = within(SDLK_a, SDLK_z, Key::A); key != Key::none) return key;
    if (Key key = within(SDLK_0, SDLK_9, Key::Digit0); key != Key::none) return key;
    if (Key key = within(SDLK_F1, SDLK_F12, Key::F1); key != Key::none) return key;
    switch (code) {
        case SDLK_AC_BACK:
        case SDLK_ESCAPE:
            return Key::Escape;
        case SDLK_RETURN:
        case SDLK_KP_ENTER:
            return Key::Enter;
        case SDLK_TAB:
            return Key::Tab;
        case SDLK_SPACE:
            return Key::Space;
        case SDLK_BACKSPACE:
            return Key::Backspace;
        case SDLK_DELETE:
            return Key::Delete;
        case SDLK_INSERT:
            return Key::Insert;
        case SDLK_LEFT:
            return Key::Left;
        case SDLK_RIGHT:
            return Key::Right;
        case SDLK_UP:
            return Key::Up;
        case SDLK_DOWN:
            return Key::Down;
        case SDLK_HOME:
            return Key::Home;
        case SDLK_END:
            return Key::End;
        case SDLK_PAGEUP:
            return Key::PageUp;
        case SDLK_PAGEDOWN:
            return Key::PageDown;
        case SDLK_LSHIFT:
        case SDLK_RSHIFT:
            return Key::Shift;
        case SDLK_LCTRL:
        case SDLK_RCTRL:
        case SDLK_LGUI:
        case SDLK_RGUI:
            return Key::Control;
        case SDLK_LALT:
        case SDLK_RALT:
            return Key::Alt;
        default:
            return Key::none;
    }
}

}  // namespace

void Take(const SDL_Event& event) {
    switch (event.type) {
        case SDL_MOUSEBUTTONDOWN:
        case SDL_MOUSEBUTTONUP: {
            // A touch screen also pretends to be a mouse.
            if (event.button.which == SDL_TOUCH_MOUSEID || event.button.button != SDL_BUTTON_LEFT) return;
            Vector2 position = MouseAt(event.button.windowID, event.button.x, event.button.y);
            event.type == SDL_MOUSEBUTTONDOWN ? InputFeed::Press(0, position) : InputFeed::Release(0, position);
            return;
        }
        case SDL_MOUSEMOTION: {
            if (event.motion.which == SDL_TOUCH_MOUSEID) return;
            Vector2 position = MouseAt(event.motion.windowID, event.motion.x, event.motion.y);
            event.motion.state& SDL_BUTTON_LMASK ? InputFeed::Move(0, position) : InputFeed::Hover(position);
            return;
        }
        case SDL_MOUSEWHEEL:
            InputFeed::TurnWheel({event.wheel.preciseX, event.wheel.preciseY});
            return;
        case SDL_FINGERDOWN:
            InputFeed::Press(NumberOf(event.tfinger.fingerId), FingerAt(event.tfinger));
            return;
        case SDL_FINGERMOTION:
            InputFeed::Move(NumberOf(event.tfinger.fingerId), FingerAt(event.tfinger));
            return;
        case SDL_FINGERUP: {
            int finger = NumberOf(event.tfinger.fingerId);
            InputFeed::Release(finger, FingerAt(event.tfinger));
            fingers[finger - 1] = nobody;
            return;
        }
        case SDL_KEYDOWN:
            InputFeed::PressKey(KeyOf(event.key.keysym), event.key.repeat != 0);
            return;
        case SDL_KEYUP:
            InputFeed::ReleaseKey(KeyOf(event.key.keysym));
            return;
        case SDL_TEXTINPUT:
            // A shortcut types nothing. Some letters need both keys.
            if ((SDL_GetModState() & KMOD_CTRL) && !(SDL_GetModState() & (KMOD_ALT | KMOD_MODE))) return;
            InputFeed::Type(event.text.text);
            return;
        case SDL_TEXTEDITING:
            InputFeed::Compose({event.edit.text, event.edit.start});
            return;
    }
}

void ShowKeyboard(const Box& field) {
    WindowSize size(SDL_GetKeyboardFocus());
    SDL_Rect place{int(field.min.x / size.scale), size.height - int(field.max.y / size.scale),
                   int(field.Size().x / size.scale), int(field.Size().y / size.scale)};
    SDL_SetTextInputRect(&place);
    SDL_StartTextInput();
}

void HideKeyboard() {
    SDL_StopTextInput();
}

}  // namespace WindowInput
