#pragma once

#include <vector>

#include "engine/data/Asset.h"
#include "engine/objects/Component.h"
#include "engine/render/Sprite.h"

class Image;
class Text;

// A tile that lies in the sun for as long as it is worth a tap.
class SunnyTile : public Component {
public:
    void SetInSun(bool inSun);

private:
    Ref<Image> tausta;
    Asset<Sprite> varjossa;  // what it looks like otherwise
    Ref<GameObject> aurinko;
    std::vector<Ref<Text>> nimet, infot;  // what is read first, and what is read after it
    FIELDS(tausta, varjossa, aurinko, nimet, infot)
    COMPONENT(SunnyTile, Component)
};
