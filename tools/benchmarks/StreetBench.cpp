#include "Bench.h"
#include "PlayedGame.h"
#include "world/OhikulkijatControl.h"
#include "world/WeatherControl.h"

// The street in the rain, as usual and in rush hour.
BENCH(street) {
    PlayedGame game;
    game.Play(300);
    WeatherControl::Instance()->AsetaSaatila(Saatilat::rainy);
    game.Play(300);
    const auto frame = [&] { return Bench::Seconds([&] { game.Play(200); }) * 1000 / 200; };
    Bench::Print("street.frame", Bench::Median(frame), "ms");
    OhikulkijatControl::AloitaRushHour();
    game.Play(1200);
    Bench::Print("street.crowd", Bench::Median(frame), "ms");
}
