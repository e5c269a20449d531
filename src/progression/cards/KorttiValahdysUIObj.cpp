#include "progression/cards/KorttiValahdysUIObj.h"

#include "animation/Animaatio.h"
#include "animation/LiikuBezier.h"
#include "core/DataControl.h"
#include "core/PassingTime.h"
#include "engine/data/Define.h"
#include "engine/render/Camera.h"
#include "foundation/objects/SceneObjects.h"
#include "progression/cards/CardSimpleUIObj.h"
#include "progression/cards/CardsData.h"
#include "sound/MusicManager.h"
#include "world/camera/CameraControl.h"

DEFINE_COMPONENT(KorttiValahdysUIObj)

// Fast miners would never let it go out: one flash ends before the next one begins.
void KorttiValahdysUIObj::Valayta() {
    if (PassingTime::IsOn()) return;
    const Card* card = DataControl::CardsData().GetCardByType(toiminto);
    if (!card || Object().Active() || !CameraControl::Instance()->IsInSight(SwipePoint::Mining)) return;
    korttikuva->InitCard(*card);
    korttikuva->SetCaption(card->EffectText(card->Level()));
    Object().SetActive(true);
    anim->AloitaAlusta();
    const Camera& camera = *Camera::Main();
    lento->Object().SetScale(1);  // the last flight may have been cut short
    lento->Liiku(ViewportPointToRectTransformPoint(camera, camera.WorldToViewport(malmi), Object()), {});
    MusicManager::PlaySoundNow("KorttiValahdys");
}
