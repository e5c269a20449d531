#pragma once

#include "engine/objects/Component.h"
#include "engine/routines/Routine.h"

class Countdown;
class Image;
class PriceButton;
class Text;

// The window where the player watches an advertisement to double his income for a while, and sees how long that lasts.
class AdBoostUI : public Component {
public:
    void OnUIAvattu(bool avataan);
    void OnAloitaVideoNappiPainettu();

private:
    Routine<> KeepRefreshed();
    void Refresh();

    Ref<Text> description;
    Ref<Countdown> boostJaljellaTeksti;
    Ref<PriceButton> aloitaVideoNappi;
    Ref<Image> palkkiPr;  // how full the stock is
    FIELDS(description, boostJaljellaTeksti, aloitaVideoNappi, palkkiPr)
    METHODS(OnUIAvattu, OnAloitaVideoNappiPainettu)
    COMPONENT(AdBoostUI, Component)
};
