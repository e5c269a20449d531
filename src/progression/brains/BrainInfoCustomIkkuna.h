#pragma once

#include "ui/CustomWindow.h"

class Text;

// What the player's galaxy brains are good for, and how many more the next galaxy would bring him now.
class BrainInfoCustomIkkuna : public CustomWindow {
public:
    void Init() override;
    void OnGalaksiNappiPainettu();

private:
    void Refresh();

    Ref<Text> currentBrainsAmount, nextGalaxyBrainsAmount, brainsProfitBoost;
    Ref<GameObject> galaxyLockedObjects;
    FIELDS(currentBrainsAmount, nextGalaxyBrainsAmount, brainsProfitBoost, galaxyLockedObjects)
    METHODS(OnGalaksiNappiPainettu)
    COMPONENT(BrainInfoCustomIkkuna, CustomWindow)
};
