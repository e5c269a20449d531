#pragma once

// Marks a function that stands in for a part of the game still to be built: it answers as a new player's finished game
// would. `git grep UNBUILT` lists them all.
#define UNBUILT
