#pragma once

#include "engine/data/Template.h"
#include "engine/objects/Component.h"
#include "engine/render/ParticleSystem.h"
#include "engine/render/SpriteMask.h"
#include "engine/render/SpriteRenderer.h"
#include "engine/render/TextLabel.h"
#include "engine/ui/Image.h"
#include "engine/ui/PointerHandlers.h"

// The rock that everybody works on, the player's finger too. It cracks, gives coins with every blow, and falls to
// pieces at last; then the cart brings another one.
class GalleryOre : public Component, public PressHandler {
public:
    bool IsWhole() const { return strength > 0; }
    void Hit(int blows);
    // What the cart brings next.
    Asset<Sprite> Next() const { return kinds.at((kind + 1) % kinds.size()); }
    // Another kind of rock, which hops down from where the cart has stopped.
    void Arrive(Vector2 from);

    void OnPress(const PointerEvent& pointer) override;
    void OnRelease(const PointerEvent&) override {}
    void OnCreate() override;

private:
    Routine<void> HopDown(Vector2 from);
    Routine<void> Squash();
    void Break();
    void ShowStrength();

    std::vector<Asset<Sprite>> kinds;
    int fullStrength = 12, strength = 0;
    std::size_t kind = 0;
    Ref<GameObject> look;  // all of it that is squashed and hidden
    Ref<SpriteRenderer> rock;
    Ref<SpriteMask> outline;                  // keeps the cracks on the rock
    std::vector<Ref<SpriteRenderer>> cracks;  // the deeper, the later
    Ref<Image> bar;                           // shows how much is left
    Ref<ParticleSystem> splinters;
    Template<TextLabel> number;  // pops up with each blow
    Vector2 place;
    RoutineHandle squashing;

    FIELDS(kinds, fullStrength, look, rock, outline, cracks, bar, splinters, number)
    COMPONENT(GalleryOre, Component)
};
