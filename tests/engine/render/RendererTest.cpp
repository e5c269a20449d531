#include "engine/objects/World.h"
#include "engine/render/Camera.h"
#include "engine/render/ParticleSystem.h"
#include "engine/render/Shade.h"
#include "engine/render/SortingGroup.h"
#include "engine/render/SpriteMask.h"
#include "engine/render/SpriteRenderer.h"
#include "engine/render/TileMap.h"
#include "tests/engine/render/SmallFrame.h"

// A world whose camera shows one unit a pixel, from the origin on.
class RendererTest : public SmallFrame {
protected:
    RendererTest() {
        Camera::SetGameArea({{0, 0}, {width, height}});
        camera->halfHeight = height / 2;
        camera->Object().SetPosition(Vector2{width / 2, height / 2});
    }
    ~RendererTest() override { World::Clear(); }

    // A square of 8 units around the position; in one colour, or the picture of red and green.
    Ref<SpriteRenderer> Put(Vector2 position, Color color, Ref<GameObject> parent = {}) {
        Ref<SpriteRenderer> renderer = Picture(position, parent);
        renderer->SetSprite(&plain);
        renderer->tint = color;
        return renderer;
    }
    Ref<SpriteRenderer> Picture(Vector2 position, Ref<GameObject> parent = {}) {
        GameObject& object = GameObject::Make("Square", parent);
        object.SetPosition(position);
        Ref<SpriteRenderer> renderer = object.Add<SpriteRenderer>();
        renderer->SetSprite(&picture);
        return renderer;
    }
    void Draw() {
        painter.Begin(width, height);
        Camera::DrawAll(painter);
        painter.Finish();
    }

    const Sprite picture{"", 0, {8, 8}, {{0, 0}, {1, 1}}, {0.5f, 0.5f}, {}};
    const Sprite plain{"", Quad::Plain, {8, 8}, {{0, 0}, {1, 1}}, {0.5f, 0.5f}, {}};
    Ref<Camera> camera = GameObject::Make("Camera").Add<Camera>();
};

TEST_F(RendererTest, SortsByLayerThenOrderThenDepthThenAge) {
    struct Pose {
        SortingLayer layer;
        int order;
        float depth;
    };
    struct Case {
        Pose first, second;
        std::string seen;
    };
    constexpr auto ground = SortingLayer::Default, front = SortingLayer::Foreground;
    const Case cases[] = {
        {{ground, 0, 0}, {ground, 0, 0}, green},
        {{ground, 0, -1}, {ground, 0, 0}, red},
        {{ground, 100001, 1}, {ground, 100000, 0}, red},
        {{front, -100000, 1}, {ground, 100000, 0}, red},
    };
    for (const Case& c : cases) {
        auto first = Put({8, 8}, {1, 0, 0, 1}), second = Put({8, 8}, {0, 1, 0, 1});
        for (auto [renderer, pose] : {std::pair(first, c.first), std::pair(second, c.second)}) {
            renderer->layer = pose.layer;
            renderer->order = pose.order;
            renderer->Object().SetPosition(Vector3(8, 8, pose.depth));
        }
        Draw();
        EXPECT_EQ(At(8, 8), c.seen) << &c - cases;
        World::DestroyNow(&first->Object());
        World::DestroyNow(&second->Object());
    }
}

TEST_F(RendererTest, DimsWhatIsDrawnUntilTheShadeEnds) {
    auto shade = [](int order, Color color) {
        Ref<Shade> made = GameObject::Make("Night").Add<Shade>();
        made->order = order, made->color = color;
    };
    shade(1, {0, 0, 1, 1});
    shade(3, {});
    Put({4, 4}, {1, 1, 1, 1});
    Put({12, 4}, {1, 1, 1, 1})->order = 2;
    Ref<SpriteRenderer> window = Put({20, 4}, {1, 1, 1, 1});
    window->order = 2;
    window->SetEffect("lit", 1);
    Put({28, 4}, {1, 1, 1, 1})->order = 4;
    Draw();
    EXPECT_EQ(At(4, 4), white) << "lies behind it";
    EXPECT_EQ(At(12, 4), blue);
    EXPECT_EQ(At(20, 4), white) << "shines by itself";
    EXPECT_EQ(At(28, 4), white) << "lies in front of its end";
}

TEST_F(RendererTest, LampsLightUpWhatStandsNear) {
    Ref<Shade> night = GameObject::Make("Night").Add<Shade>();
    night->color = {0, 0, 1, 1};
    night->lamps = {{{12, 4}, {400, 14}, {1, 0, 0, 1}}};
    for (float y : {4, 12, 25}) Put({12, y}, {1, 1, 1, 1})->order = 1;
    Ref<SpriteRenderer> window = Put({28, 4}, {1, 1, 1, 1});
    window->order = 1;
    window->SetEffect("lit", 1);
    Draw();
    const std::string beside = At(12, 4), above = At(12, 12);
    EXPECT_GT(beside, "e0") << "as good as red";
    EXPECT_LT(above, beside) << "less the farther away";
    EXPECT_GT(above, "10");
    EXPECT_EQ(At(12, 25), blue) << "out of its reach";
    EXPECT_EQ(At(28, 4), white) << "shines by itself";

    night->strength = 0;
    Draw();
    EXPECT_EQ(At(12, 4), white) << "its light comes with the night";
    World::DestroyNow(&night->Object());
    Draw();
    EXPECT_EQ(At(12, 4), white) << "goes out with its night";
}

TEST_F(RendererTest, LetsNothingBetweenTheMembersOfAGroup) {
    GameObject& person = GameObject::Make("Person");
    Put({8, 8}, {1, 0, 0, 1}, &person);
    auto hat = Put({8, 12}, {0, 0, 1, 1}, &person);
    hat->order = 5;
    Put({8, 8}, {0, 1, 0, 1})->order = 1;
    Draw();
    EXPECT_EQ(At(8, 7), green);
    EXPECT_EQ(At(8, 11), blue) << "without a group the other stands between them";

    auto group = person.Add<SortingGroup>();
    Draw();
    EXPECT_EQ(At(8, 11), green) << "the whole person stands behind";
    group->order = 2;
    Draw();
    EXPECT_EQ(At(8, 7), red);
    EXPECT_EQ(At(8, 11), blue);
}

TEST_F(RendererTest, CutsToAMask) {
    auto ore = Put({8, 8}, {0, 0, 1, 1});
    auto mask = ore->Object().Add<SpriteMask>();
    mask->sprite = &picture;
    auto crack = Put({12, 8}, {1, 1, 1, 1});
    crack->mask = mask;
    Draw();
    EXPECT_EQ(At(10, 8), white);
    EXPECT_EQ(At(10, 11), blue) << "the mask's picture is empty there";
    EXPECT_EQ(At(13, 8), black);
}

TEST_F(RendererTest, SeesWhatComesIntoView) {
    GameObject& parent = GameObject::Make("Parent");
    auto child = Put({200, 8}, {1, 0, 0, 1}, &parent);
    struct Case {
        const char* what;
        std::function<void()> change;
        std::string seen;
    };
    const Case cases[] = {
        {"far away", [] {}, black},
        {"its parent moves",
         [&] {
             parent.SetPosition(Vector2{-192, 0});
         },
         red},
        {"moves out",
         [&] {
             child->Object().SetPosition(Vector2{60, 8});
         },
         black},
        {"grows",
         [&] {
             child->SetMode(SpriteMode::tiled), child->SetSize({120, 8});
         },
         red},
        {"is hidden", [&] { parent.SetActive(false); }, black},
        {"is shown", [&] { parent.SetActive(true); }, red},
        {"on a layer that the camera doesn't show", [&] { camera->layers = {SortingLayer::Background}; }, black},
    };
    for (const Case& c : cases) {
        c.change();
        Draw();
        EXPECT_EQ(At(8, 8), c.seen) << c.what;
    }
}

TEST_F(RendererTest, TilesFromTheTopForAnyLength) {
    auto pit = Picture({20, -5000});
    pit->SetMode(SpriteMode::tiled);
    pit->SetSize({12, 10000});
    Draw();
    EXPECT_EQ(At(20, 5), black) << "the pit ends at 0";
    camera->Object().SetPosition(Vector2{width / 2, -8000});
    Draw();
    // The view's lower edge is at -8015, a tile begins at -8008, and its uppermost quarter is empty.
    EXPECT_EQ(At(15, 3), red);
    EXPECT_EQ(At(19, 3), green);
    EXPECT_EQ(At(19, 6), black);
    EXPECT_EQ(At(23, 3), red) << "the second tile";
    EXPECT_EQ(At(27, 3), black) << "is cut in the middle";
}

TEST_F(RendererTest, DrawsTheSeenRowsOfATileMap) {
    GameObject& object = GameObject::Make("Island");
    object.SetScale(8);
    auto map = object.Add<TileMap>();
    Sprite tile = picture, tall = picture;
    tile.size = {1, 1};
    tall.size = {1, 3};
    map->SetSize(5, 100);
    map->SetTile(1, 1, &tile);
    map->SetTile(2, 50, &tall);
    Draw();
    EXPECT_EQ(At(9, 9), red);
    EXPECT_EQ(At(14, 9), green);
    EXPECT_EQ(At(17, 9), black);
    map->SetTile(1, 1, {});
    Draw();
    EXPECT_EQ(At(9, 9), black);
    camera->Object().SetPosition(Vector2{width / 2, 51 * 8 + height / 2});
    Draw();
    EXPECT_EQ(At(17, 0), red) << "it reaches up from a row below the view";
}

TEST_F(RendererTest, ConvertsBetweenWorldScreenAndViewport) {
    struct Case {
        Box viewport;
        float halfHeight;
        Vector2 world, inViewport, screen;
    };
    const Case cases[] = {
        {{{0, 0}, {1, 1}}, 15, {30, 15}, {0.75f, 0.5f}, {130, 215}},
        {{{0, 0}, {1, 1}}, 30, {20, 45}, {0.5f, 1}, {120, 230}},
        {{{0.5f, 0}, {1, 0.5f}}, 15, {20, 0}, {0.5f, 0}, {130, 200}},
    };
    Camera::SetGameArea({{100, 200}, {140, 230}});
    for (const Case& c : cases) {
        camera->viewport = c.viewport;
        camera->halfHeight = c.halfHeight;
        EXPECT_EQ(camera->WorldToViewport(c.world), c.inViewport);
        EXPECT_EQ(camera->WorldToScreen(c.world), c.screen);
        EXPECT_EQ(camera->ScreenToWorld(c.screen), c.world);
        EXPECT_EQ(camera->ViewportToWorld(c.inViewport), c.world);
    }
}

TEST_F(RendererTest, EmitsParticlesByCountRateAndBurst) {
    auto particles = GameObject::Make("Dust").Add<ParticleSystem>();
    auto run = [](int frames) {
        for (int i = 0; i < frames; i++) World::Update(0.125);
    };
    particles->sprites = {&picture};
    particles->life = {1, 1};
    particles->rate = 0;
    particles->Emit(25);
    EXPECT_EQ(particles->Count(), 25);
    run(8);
    EXPECT_EQ(particles->Count(), 0);

    particles->rate = 8;
    run(4);
    EXPECT_EQ(particles->Count(), 4);
    particles->rate = 40;
    run(1);
    EXPECT_EQ(particles->Count(), 9);

    particles->loop = false;
    particles->duration = 0.5f;
    particles->rate = 0;
    particles->bursts = {{0, 3}, {0.25f, 2}};
    particles->Clear();
    particles->Play();
    run(1);
    EXPECT_EQ(particles->Count(), 3);
    run(3);
    EXPECT_EQ(particles->Count(), 5);
    EXPECT_TRUE(particles->IsPlaying());
    run(8);
    EXPECT_FALSE(particles->IsPlaying());
}
