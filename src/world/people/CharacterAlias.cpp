#include "world/people/CharacterAlias.h"

#include "engine/render/NumberedSprites.h"

std::vector<Asset<Sprite>> CharacterAlias::WalkingPictures() const {
    return NumberedSprites(sprite->name.substr(0, sprite->name.rfind('/')) + "/walk");
}
