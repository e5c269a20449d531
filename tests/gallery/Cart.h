#pragma once

#include "engine/objects/Component.h"
#include "engine/render/SpriteRenderer.h"
#include "tests/gallery/GalleryOre.h"

// Brings a new rock out of the mine whenever the last one is broken, and goes back for another.
class Cart : public Component {
public:
    void OnEnable() override;

private:
    Routine<void> Work();
    Routine<void> Roll(float from, float to);

    Ref<GalleryOre> ore;
    Ref<SpriteRenderer> load;
    std::vector<Ref<GameObject>> wheels;
    float mine = 0, end = 0;  // where the rails begin and end
    float speed = 4;          // units a second

    FIELDS(ore, load, wheels, mine, end, speed)
    COMPONENT(Cart, Component)
};
