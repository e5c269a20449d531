#pragma once

#include "engine/data/Asset.h"
#include "engine/objects/Component.h"
#include "engine/render/Sprite.h"

// The image beside it shows this in events: their elixir, say, isn't the town's.
class PictureInEvents : public Component {
public:
    void OnStart() override;

private:
    Asset<Sprite> sprite;
    FIELDS(sprite)
    COMPONENT(PictureInEvents, Component)
};
