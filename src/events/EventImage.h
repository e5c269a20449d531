#pragma once

#include "engine/data/Asset.h"
#include "engine/objects/Component.h"
#include "engine/render/Sprite.h"

// In an event, the image beside it shows something else than in the main game: elixir, say, has another colour there.
class EventImage : public Component {
public:
    void OnStart() override;

private:
    Asset<Sprite> eventSourceImage;
    FIELDS(eventSourceImage)
    COMPONENT(EventImage, Component)
};
