#include "Bench.h"
#include "PlayedGame.h"
#include "world/BackgroundController.h"
#include "world/OhikulkijatControl.h"
#include "world/WeatherControl.h"

namespace {

// The street in the rain.
class RainyStreet : public PlayedGame {
public:
    RainyStreet() {
        Play(300);
        WeatherControl::Instance()->AsetaSaatila(Saatilat::rainy);
        Play(300);
    }
};

}  // namespace

BENCH(street) {
    RainyStreet street;
    street.PrintFrame("street.frame");
    BackgroundController::Instance()->AsetaPaivanaika(true);
    street.PrintFrame("street.night");
}

// In rush hour.
BENCH(world) {
    RainyStreet street;
    OhikulkijatControl::AloitaRushHour();
    street.Play(1200);
    street.PrintFrame("street.crowd");
}
