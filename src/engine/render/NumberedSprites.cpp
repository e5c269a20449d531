#include "engine/render/NumberedSprites.h"

#include <fmt/format.h>

std::vector<Asset<Sprite>> NumberedSprites(const std::string& name, int first) {
    std::vector<Asset<Sprite>> sprites;
    while (const Sprite* next = Sprite::Find(fmt::format("{}-{}", name, first + sprites.size()))) {
        sprites.push_back(next);
    }
    return sprites;
}
