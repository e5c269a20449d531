#include "world/street/OhittavaAutoToiminta.h"

#include "animation/LiikeAnimaatio.h"
#include "engine/data/Define.h"
#include "world/street/LayerHandler.h"

DEFINE_COMPONENT(OhittavaAutoToiminta)

void OhittavaAutoToiminta::InitJaKaynnistaArvoilla(bool vasOikealle) {
    if (isTall) vasOikealle = false;
    const float tie = vasOikealle ? ylempitie : alempitie;
    const Vector2 vasen{vasPaaty, tie}, oikea{oikPaaty, tie};
    liikeAnim->AsetaUudetKohdat(vasOikealle ? std::vector{vasen, oikea} : std::vector{oikea, vasen});
    liikeAnim->InitJaAloitaAlusta();
    Get<LayerHandlerBase>()->CheckLayerChange();
}
