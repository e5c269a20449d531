#pragma once

// A drill that works on the ore for a while.
struct Drill {
    float Duration = 0;          // in seconds
    float DamageMultiplier = 0;  // of a quarter of an ore, twenty times a second
};
