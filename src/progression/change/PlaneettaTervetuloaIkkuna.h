#pragma once

#include <string>

#include "engine/numbers/BigDouble.h"
#include "ui/CustomWindow.h"

class Image;
class Text;

struct PlaneettaTervetuloaData {
    std::string planeettanimi;
    int prestige = 0;
    int leftPrestige = 0;  // of the planet that he comes from: he may have skipped some
    bool onkoGalaksi = false;
    BigDouble brains;  // galaxy brains that he has by now, with those in the chest that he gets for the change
};

// Greets the player on a new planet, and tells what the way there was good for: how much more he earns than on the
// planet that he has left, or what his galaxy brains add.
class PlaneettaTervetuloaIkkuna : public CustomWindow {
public:
    void ApplySetup(const PlaneettaTervetuloaData& setup);

private:
    void OnRemoved() override;

    Ref<GameObject> planeettaObjt, galaksiObjt;  // one in the place of the other
    Ref<Text> nimiteksti, kerrointeksti, totalBrainsteksti, totalProfitBrainsteksti;
    Ref<Image> planeettaImg;
    FIELDS(planeettaObjt, galaksiObjt, nimiteksti, kerrointeksti, totalBrainsteksti, totalProfitBrainsteksti,
           planeettaImg)
    COMPONENT(PlaneettaTervetuloaIkkuna, CustomWindow)
};
