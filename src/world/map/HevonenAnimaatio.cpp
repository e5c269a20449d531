#include "world/map/HevonenAnimaatio.h"

#include "animation/SpriteAnimaatio.h"
#include "engine/data/Define.h"

DEFINE_COMPONENT(HevonenAnimaatio)

void HevonenAnimaatio::Kaynnista() {
    RndLiikeAnimaatio::Kaynnista();
    liikeSpriteAnim->Kaynnista();
}

// The legs come first: without a rest, the end is already the next start.
void HevonenAnimaatio::OnAnimPaadyssa() {
    liikeSpriteAnim->Nollaa();
    RndLiikeAnimaatio::OnAnimPaadyssa();
}
