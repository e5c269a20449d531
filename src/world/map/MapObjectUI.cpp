#include "world/map/MapObjectUI.h"

#include "animation/KokoAnimaatio.h"
#include "animation/LiikeAnimaatio.h"
#include "engine/data/Define.h"
#include "engine/render/SortingGroup.h"
#include "engine/render/SpriteRenderer.h"

DEFINE_COMPONENT(MapObjectUI)

void MapObjectUI::SetOrder(int order) {
    if (sortingGroup) {
        sortingGroup->order = order;
    } else if (spriteRenderer) {
        spriteRenderer->order = order;
    }
}

void MapObjectUI::SetPicture(Asset<Sprite> picture) {
    if (spriteRenderer && !spriteRenderer->GetSprite()) spriteRenderer->SetSprite(picture);
}
