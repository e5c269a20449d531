#pragma once

#include <vector>

enum class Pulse { Light, Medium, Heavy };

// What trembles in the player's hand: a game controller, if he has one.
namespace Rumble {

// Whether there is something that can. It may come and go.
bool IsAvailable();
void Play(Pulse pulse);
// For tests: there is one, and it writes its pulses down there instead.
void Pretend(std::vector<Pulse>* played);

}  // namespace Rumble
