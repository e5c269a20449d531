#pragma once

#include "engine/data/Asset.h"
#include "engine/render/Sprite.h"
#include "foundation/objects/SingletonDestroy.h"

class Image;

// Shows a new planet while its map is made. It comes on the player's way there, outlasts the change of scenes, and goes
// when the game can be played.
class MapLatausUI : public SingletonDestroy<MapLatausUI> {
public:
    // If it is there already, it goes on with that picture.
    static void Avaa(Asset<Sprite> planeetta);
    // How much is done, from 0 to 1; nothing if it isn't shown.
    static void AsetaKohta(float pr);
    static void LatausValmis();

private:
    Ref<Image> latausPalkki, planeettaImg;
    FIELDS(latausPalkki, planeettaImg)
    COMPONENT(MapLatausUI, Component)
};
