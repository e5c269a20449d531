#include "ui/effects/SpawnTeksti.h"

#include <algorithm>

#include "animation/FadeCanvasGroupAnimaatio.h"
#include "engine/data/Define.h"
#include "engine/objects/World.h"
#include "engine/render/Camera.h"
#include "engine/ui/LineLayout.h"
#include "engine/ui/Text.h"

DEFINE_COMPONENT(SpawnTeksti)

void SpawnTeksti::Kaynnista(std::string_view newTeksti, Vector2 worldPos, float kesto, float fonttikoko) {
    if (fonttikoko != -1) teksti->SetFontSize(fonttikoko);
    teksti->SetText(newTeksti);
    Object().SetLocalPosition(ReadablePlace(worldPos));
    if (alkufade) {
        animaatio->FadeIn(0, 1);
    } else {
        animaatio->Aseta(1);
    }
    alkuAnim->Kaynnista();
    CallLater(&SpawnTeksti::Haivyta, kesto);
}

// Where the player looks, it keeps away from the screen's edges, and higher up from the columns of buttons there.
Vector2 SpawnTeksti::ReadablePlace(Vector2 place) const {
    constexpr float columnsAbove = 0.43f, column = 0.14f, air = 0.01f;  // shares of what is seen
    const Ref<Camera> camera = Camera::Main();
    if (!camera || !camera->Seen().Contains(place)) return place;
    // The label's own rect follows its text only at the end of the frame.
    const float late = teksti->PreferredSize().x - teksti->Object().RectSize().x;
    const float width = (alkuAnim->Get<HorizontalLayout>()->ContentSize(0).x + late) * Object().Scale().x;
    const Vector2 seen = camera->WorldToViewport(place);
    const float margin = (seen.y > columnsAbove ? column : air) + width / 2 / camera->Seen().Size().x;
    return {camera->ViewportToWorld({std::max(margin, std::min(seen.x, 1 - margin)), seen.y}).x, place.y};
}

void SpawnTeksti::Haivyta() {
    animaatio->OnAnimaatioPaadyssa.Add(this, &SpawnTeksti::Poista);
    animaatio->FadeOut(1, 0);
}

void SpawnTeksti::Poista() {
    World::Destroy(&Object());
}
