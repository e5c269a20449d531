#pragma once

#include "core/InitPCComponent.h"
#include "engine/data/Asset.h"
#include "engine/render/Sprite.h"
#include "engine/routines/Routine.h"

// The office's button at the side of the screen. It is there while something waits in the office for the player: a free
// floor, a reward, a level, or the repair that he can pay by now.
class ToimistoNappiUI : public InitPCComponent {
public:
    void Init() override;

private:
    void Paivita();
    void OnPainettu();
    // The first time he can pay the repair, he is told.
    Routine<> IlmoitaKorjauksesta();

    Asset<Sprite> toimistoYleisUIKuva;
    FIELDS(toimistoYleisUIKuva)

    bool hasLooked = false;  // since the player came in
    bool repairToimistoIlmoitusNaytetty = false;
    METHODS(OnPainettu)
    COMPONENT(ToimistoNappiUI, InitPCComponent)
};
