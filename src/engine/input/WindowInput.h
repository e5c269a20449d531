#pragma once

#include "engine/numbers/Geometry.h"

union SDL_Event;

// Passes on what happens to the game's window.
namespace WindowInput {

// Tells InputFeed of a touch, a key or a letter; others are left alone.
void Take(const SDL_Event& event);

void ShowKeyboard(const Box& field);
void HideKeyboard();

}  // namespace WindowInput
