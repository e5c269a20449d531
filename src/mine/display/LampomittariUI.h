#pragma once

#include "core/InitPCComponent.h"

class Animaatio;
class FadeCanvasGroupAnimaatio;
class Image;
class ValuuttaIncrementAnim;

// The thermometer of the planet, which flames heat up until it ends. It comes with the map, where flames are made.
class LampomittariUI : public InitPCComponent {
public:
    void Init() override;
    void OnMittariPainettu();

private:
    void OnLevelsUp();
    void CheckIfUnlocked();
    void OnLampotilaMuuttunut();
    void Paivita(float lampotila);
    // For two seconds.
    void NaytaLukemaPanel();
    void PiilotaLukemaPanel();

    Ref<GameObject> mittari;  // all that there is to see
    Ref<ValuuttaIncrementAnim> lukema;
    Ref<Image> mittariSisus, kiilto;  // the light on it keeps its colour
    Ref<FadeCanvasGroupAnimaatio> lukemaFade;
    Ref<Animaatio> hehkuAnim;
    FIELDS(mittari, lukema, mittariSisus, kiilto, lukemaFade, hehkuAnim)

    float naytetty = 0;  // the temperature that it shows
    METHODS(OnMittariPainettu)
    COMPONENT(LampomittariUI, InitPCComponent)
};
