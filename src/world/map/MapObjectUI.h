#pragma once

#include "engine/data/Asset.h"
#include "engine/objects/Component.h"
#include "engine/render/Sprite.h"

class KokoAnimaatio;
class LiikeAnimaatio;
class SortingGroup;
class SpriteRenderer;

// The root of everything that can be shown on the planet's map: an industry's building, its car, a ship. Its position
// is where it stands, or for what moves, where its way begins: the map gives `movementAnim` that way, in the
// coordinates of its parent.
class MapObjectUI : public Component {
public:
    Ref<KokoAnimaatio> spawnAnim;      // how it pops up when the player looks; may be none
    Ref<LiikeAnimaatio> movementAnim;  // none for what stands still
    Ref<SpriteRenderer> spriteRenderer;
    Ref<SortingGroup> sortingGroup;  // in place of that, if it is made of several pictures

    Ref<GameObject> lumi;  // on its roof, where planets are cold; may be none

    void SetOrder(int order);
    // For a template that many looks share: one with a picture of its own keeps that.
    void SetPicture(Asset<Sprite> picture);

private:
    FIELDS(spawnAnim, movementAnim, spriteRenderer, sortingGroup, lumi)
    COMPONENT(MapObjectUI, Component)
};
