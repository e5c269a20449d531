#include "world/street/LayerHandler.h"

#include "animation/LiikeAnimaatio.h"
#include "engine/app/Log.h"
#include "engine/data/Define.h"
#include "engine/render/SortingGroup.h"
#include "engine/render/SpriteRenderer.h"
#include "world/street/LayerLaajennukset.h"

DEFINE_COMPONENT(LayerHandlerBase)
DEFINE_COMPONENT(LayerHandler)
DEFINE_COMPONENT(LayerHandlerSortingGroup)

void LayerHandlerBase::OnCreate() {
    Init();
    CheckLayerChange();
    if (!kaytaLiikeAnim) return;
    Get<LiikeAnimaatio>()->onLiikeAseta.Add(this, &LayerHandlerBase::OnLiikeAsetettu);
    edellinenY = Object().Position().y;
}

void LayerHandlerBase::OnLiikeAsetettu() {
    const float y = Object().Position().y;
    if (std::exchange(edellinenY, y) != y) CheckLayerChange();
}

int LayerHandlerBase::LayerOf(const GameObject& object, const Ref<SpriteRenderer>& picture) const {
    float y = object.Position().y;
    if (picture && picture->GetSprite() && picture->GetSprite()->pivot.y != 0) {
        y -= picture->GetSprite()->size.y / 2 * object.Scale().y;
    }
    return LayerLaajennukset::GlobalLayer(y, paikkatila);
}

void LayerHandler::Init() {
    if (!sr) sr = Get<SpriteRenderer>();
}

void LayerHandler::CheckLayerChange() {
    sr->order = LayerOf(Object(), sr);
}

int LayerHandler::GetCurrentLayer() const {
    return sr->order;
}

void LayerHandlerSortingGroup::Init() {
    if (!sortingGroup) sortingGroup = Get<SortingGroup>();
    if (targetTransform) return;
    Log::Warning("TargetTransformia ei oltu asetettu, kaytetaan nykyisen tr!");
    targetTransform = &Object();
}

void LayerHandlerSortingGroup::CheckLayerChange() {
    sortingGroup->order = LayerOf(*targetTransform, targetSr);
}

int LayerHandlerSortingGroup::GetCurrentLayer() const {
    return sortingGroup->order;
}
