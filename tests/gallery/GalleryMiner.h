#pragma once

#include "engine/objects/Component.h"
#include "engine/render/ParticleSystem.h"
#include "engine/render/SpriteRenderer.h"
#include "tests/gallery/GalleryOre.h"

// Works on the rock for as long as there is one, and breathes while he waits for the next. For a while he can be
// hurried.
class GalleryMiner : public Component {
public:
    void Hurry();

    void OnEnable() override;

private:
    Routine<void> Work();
    void CalmDown();

    Ref<GalleryOre> ore;
    Ref<SpriteRenderer> picture;
    Ref<ParticleSystem> sweat;
    Ref<GameObject> bubble;  // asks the player to hurry him
    std::vector<Asset<Sprite>> blow, wait;
    int strikesAt = 4;  // the picture of the blow in which the pickaxe meets the rock
    float frameTime = 0.09f;

    FIELDS(ore, picture, sweat, bubble, blow, wait, strikesAt, frameTime)
    METHODS(Hurry)
    COMPONENT(GalleryMiner, Component)
};
