#include "world/people/CharacterAlias.h"

std::vector<Asset<Sprite>> CharacterAlias::WalkingPictures() const {
    std::vector<Asset<Sprite>> pictures;
    const std::string folder = sprite->name.substr(0, sprite->name.rfind('/'));
    while (const Sprite* next = Sprite::Find(fmt::format("{}/walk-{}", folder, pictures.size() + 1))) {
        pictures.push_back(next);
    }
    return pictures;
}
