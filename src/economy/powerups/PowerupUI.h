#pragma once

#include <memory>

#include "engine/data/Template.h"
#include "foundation/objects/OnlyInScene.h"

class Countdown;
class FadeCanvasGroupAnimaatio;
class Image;
class Text;
class Timer;
struct Powerup;
struct PowerupData;

// One running power-up: its picture, its name, and how long it still runs.
class PowerupUIObj : public Component {
public:
    void Nayta(const Powerup& powerup);
    void OnPowerupLopetettu(const Powerup& powerup);

private:
    void Tuhoa();

    Ref<Countdown> aikateksti;
    Ref<Text> powerupNimi;
    Ref<Image> uiKuva;
    Ref<FadeCanvasGroupAnimaatio> fadeAnim, nimiFadeAnim;  // of all of it, and of its name
    FIELDS(aikateksti, powerupNimi, uiKuva, fadeAnim, nimiFadeAnim)

    std::shared_ptr<Timer> timer;
    METHODS(Tuhoa)
    COMPONENT(PowerupUIObj, Component)
};

// The power-ups that run now, side by side below the level bar.
class PowerupUI : public OnlyInScene<PowerupUI> {
public:
    // Whether a notice will say what it is and does, as it does once.
    static bool IsNew(const PowerupData& data);
    static void OnPowerupAloitettu(const Powerup& powerup);
    // Wherever else it is shown, too.
    static void OnPowerupLopetettu(const Powerup& powerup);

private:
    Template<PowerupUIObj> uiObj{"hud/Powerup"};
    FIELDS(uiObj)
    COMPONENT(PowerupUI, Component)
};
