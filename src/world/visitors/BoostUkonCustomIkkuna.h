#pragma once

#include <vector>

#include "economy/boosts/BoostTyyppiData.h"
#include "ui/CustomWindow.h"

class BoostUkko;
class Image;
class Text;

// What the boost guy offers: so many times the coins, or the miners' strength, for so long, for an advertisement. Who
// closes the window has declined.
class BoostUkonCustomIkkuna : public CustomWindow {
public:
    void InitTiedot(BoostUkko& targetUkko, BoostTyyppi newTyyppi);

    void OnKatsoVideoPainettu();

private:
    void OnRemoved() override;
    void OnVideomainosKatsottuOnnistuneesti();

    Ref<Text> rewardteksti, kerrointeksti;
    Ref<Image> tyyppikuva;
    FIELDS(rewardteksti, kerrointeksti, tyyppikuva)

    Ref<BoostUkko> ukko;
    BoostTyyppi tyyppi = BoostTyyppi::profit;
    METHODS(OnKatsoVideoPainettu)
    COMPONENT(BoostUkonCustomIkkuna, CustomWindow)
};
