#include "ui/effects/SpawnTeksti.h"

#include "animation/FadeCanvasGroupAnimaatio.h"
#include "engine/data/Define.h"
#include "engine/objects/World.h"
#include "engine/ui/Text.h"

DEFINE_COMPONENT(SpawnTeksti)

void SpawnTeksti::Kaynnista(std::string_view newTeksti, Vector2 worldPos, float kesto, float fonttikoko) {
    if (fonttikoko != -1) teksti->SetFontSize(fonttikoko);
    teksti->SetText(newTeksti);
    Object().SetLocalPosition(Vector3(worldPos));
    if (alkufade) {
        animaatio->FadeIn(0, 1);
    } else {
        animaatio->Aseta(1);
    }
    alkuAnim->Kaynnista();
    CallLater(&SpawnTeksti::Haivyta, kesto);
}

void SpawnTeksti::Haivyta() {
    animaatio->OnAnimaatioPaadyssa.Add(this, &SpawnTeksti::Poista);
    animaatio->FadeOut(1, 0);
}

void SpawnTeksti::Poista() {
    World::Destroy(&Object());
}
