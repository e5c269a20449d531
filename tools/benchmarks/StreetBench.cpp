#include "Bench.h"
#include "PlayedGame.h"
#include "world/WeatherControl.h"

// The street in the rain.
BENCH(street) {
    PlayedGame game;
    game.Play(300);
    WeatherControl::Instance()->AsetaSaatila(Saatilat::rainy);
    game.Play(300);
    Bench::Print("street.frame", Bench::Median([&] { return Bench::Seconds([&] { game.Play(200); }) * 1000 / 200; }),
                 "ms");
}
