#include "engine/render/Sprite.h"

#include "engine/render/Atlas.h"

const Sprite* Sprite::Find(const std::string& name) {
    return Atlas::Find(name);
}

const Sprite& Sprite::Placeholder() {
    return Atlas::Placeholder();
}
