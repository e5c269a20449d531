#pragma once

#include <vector>

#include "engine/data/Asset.h"
#include "engine/render/Sprite.h"

// How somebody looks: the picture of him standing. Beside it lie those of two steps, "walk-1", "walk-2" …
struct CharacterAlias {
    Asset<Sprite> sprite;
    float askel = 0.64f;       // the way that two steps take him, by which his legs keep pace with it
    bool sateenvarjo = false;  // has an umbrella with him
    FIELDS(sprite, askel, sateenvarjo)

    std::vector<Asset<Sprite>> WalkingPictures() const;
};
