#pragma once

#include <string>

#include "engine/objects/Event.h"
#include "engine/routines/Routine.h"
#include "foundation/objects/OnlyInScene.h"
#include "world/weather/Saatilat.h"

class ParticleSystem;

// The weather over the street. It changes now and then between sunshine, clouds and a little rain. Where the planet is
// cold it snows until the flames have warmed it, and when the mine has nearly used up its planet, a storm comes that
// doesn't end.
class WeatherControl : public OnlyInScene<WeatherControl> {
public:
    // A step of the game's start-up.
    void Init();

    Event<Saatilat> OnWeatherChanged;
    Event<> OnWeatherCheck;  // every minute
    Saatilat Saatila() const { return saatila; }

    void AsetaSaatila(Saatilat uusiSaatila);
    // Another weather, as chance has it; storm and snow stay.
    void ArvoSaatila();
    void TarkastaJosMuutetaanSaatila();

private:
    // Whether storm or snow are due, after each new level of the mine and each change of temperature.
    void PaivitaSalamointiSetup();
    void PaivitaLumisadeSetup();
    void SaadaSalamointia();
    void SaadaLumisadetta();

    // Lets the present rain or snow end, whatever comes after it.
    void Poista(const std::string& sade, float haivytys, float odotus);
    Routine<> Haivyta(Ref<ParticleSystem> sade, float haivytys, float odotus);

    Saatilat saatila = Saatilat::sunny;
    bool inited = false;

    METHODS(AsetaSaatila)
    COMPONENT(WeatherControl, Component)
};
