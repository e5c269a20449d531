#pragma once

class GameHarness;

// Does what the tutorial's step on the screen asks for, as a player who obeys its finger. Throws where he couldn't.
void FollowFinger(GameHarness& game);
// Taps where the finger is seen, also where a window points by itself.
void TapAtFinger(GameHarness& game);
