#pragma once

#include <optional>

#include "foundation/objects/OnlyInScene.h"
#include "mine/data/AutominerSkin.h"
#include "world/camera/KameranAsetukset.h"

// A second camera, through which the player looks at what he may buy: something for the office, or a miner's new look.
// It remembers what that is, for the office to put things back afterwards.
class PreviewKamera : public OnlyInScene<PreviewKamera> {
public:
    void AloitaToimistoTuotePreview(const KameranAsetukset& camSetup, int kategoria);
    void AloitaSkinsPreview(const KameranAsetukset& camSetup, AutominerSkin skin);
    void LopetaPreview();

private:
    void AsetaAsetuksilla(const KameranAsetukset& camSetup);

    int tarkasteltavaTuoteKategoria = 0;
    std::optional<AutominerSkin> tarkasteltavaSkin;  // none while it is a product
    COMPONENT(PreviewKamera, Component)
};
