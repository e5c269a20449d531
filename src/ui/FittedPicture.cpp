#include "ui/FittedPicture.h"

#include "engine/ui/Image.h"

void ShowFittedPicture(Image& picture, const Asset<Sprite>& kuva) {
    picture.SetSprite(kuva);
    if (!kuva) return;
    const Vector2 room = picture.Object().Parent()->RectSize(), drawn = kuva->size * kuva->drawn.Size();
    const float zoom = std::min(room.x / drawn.x, room.y / drawn.y);
    picture.Object().SetRect({.pivot = kuva->drawn.Center(), .size = kuva->size * zoom});
}
