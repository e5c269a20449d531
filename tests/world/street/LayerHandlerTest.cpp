#include "world/street/LayerHandler.h"

#include <gtest/gtest.h>

#include "engine/objects/World.h"
#include "engine/render/SpriteRenderer.h"
#include "world/street/LayerLaajennukset.h"

namespace {

TEST(LayerHandlers, PutWhatStandsLowerInFront) {
    const Sprite feet{.size = {2, 4}, .pivot = {0.5f, 0}}, middle{.size = {2, 4}};
    struct {
        const Sprite* sprite;
        float y, scale;
        int order;
    } cases[] = {{&feet, -100, 1, 500}, {&feet, -90.5f, 1, 25}, {&middle, -98, 1, 500}, {&middle, -99, 0.5f, 500}};
    for (const auto& c : cases) {
        GameObject& thing = GameObject::Make("Thing");
        thing.Add<SpriteRenderer>()->SetSprite(c.sprite);
        thing.SetPosition(Vector2{0, c.y});
        thing.SetScale(c.scale);
        thing.Add<LayerHandler>();
        EXPECT_EQ(thing.Get<SpriteRenderer>()->order, c.order);
    }
    World::Clear();
}

TEST(GlobalLayer, LowerThingsAreInFront) {
    EXPECT_EQ(LayerLaajennukset::GlobalLayer(10.5f, Paikkatilat::Kartta), 189);
    EXPECT_EQ(LayerLaajennukset::GlobalLayer(10.5f), -5025);
}

}  // namespace
