#include "Bench.h"
#include "PlayedGame.h"
#include "engine/input/InputFeed.h"
#include "office/Toimisto.h"

// Rolling down the slope, while the town goes on without the player.
BENCH(office) {
    PlayedGame game;
    game.Play(300);
    Toimisto::Instance()->AloitaAutopeli();
    game.Play(30);  // sooner, a press may be a double click's second half, and starts nothing
    InputFeed::Press(1, {300, 900});
    game.Play(200);
    game.PrintFrame("cargame.frame", 150);
}
