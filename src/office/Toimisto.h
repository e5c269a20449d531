#pragma once

#include "foundation/OnlyInScene.h"
#include "foundation/Unbuilt.h"

class PowerupHahmo;
struct AutominerSkin;

// The company's headquarters, beside the mine.
class Toimisto : public OnlyInScene<Toimisto> {
public:
    void Init();
    // The croupier stands there once the player has his card.
    void PaivitaPowerupHahmo();

    // Shows a product or a look before it is bought, through a camera of its own; and ends that.
    void AsetaPreviewCam(bool, int, int) { UNBUILT; }
    void AsetaSkinsPreviewCam(bool, const AutominerSkin&) { UNBUILT; }

    Ref<GameObject> statsTauluUI;  // the board with the statistics

private:
    Ref<PowerupHahmo> powerupKorttihahmoObj;
    FIELDS(statsTauluUI, powerupKorttihahmoObj)
    COMPONENT(Toimisto, Component)
};
