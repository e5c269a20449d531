#include "engine/objects/World.h"
#include "engine/render/Camera.h"
#include "engine/render/ParticleSystem.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Text.h"
#include "engine/ui/UI.h"
#include "foundation/objects/Pool.h"
#include "tests/ExpectError.h"
#include "tests/animation/AnimaatioFixture.h"
#include "ui/effects/ParticleControl.h"
#include "ui/effects/SpawnTeksti.h"
#include "ui/effects/SpawnTekstiAlias.h"

namespace {

class EffectsTest : public AnimaatioFixture {
protected:
    EffectsTest() { ++appRun; }

    // How long it takes until something is gone.
    template <class T>
    static float Life(const Ref<T>& thing) {
        float seconds = 0;
        for (; thing && seconds < 20; seconds += 0.05f) Frames(1, 0.05f);
        return seconds;
    }
};

TEST_F(EffectsTest, TextsFloatForAWhile) {
    const SpawnTekstiAlias* coins = SpawnTekstiAlias::Hae("Coins1");
    Ref<SpawnTeksti> text = coins->obj.Make();
    Ref<Text> label = text->Object().GetBelow<Text>();
    float size = label->FontSize();
    text->Kaynnista("+25", {3, 4}, coins->vakioKesto);
    EXPECT_EQ(label->GetText(), "+25");
    EXPECT_EQ(label->FontSize(), size);
    EXPECT_EQ(text->Object().Position(), Vector3(3, 4));
    EXPECT_EQ(text->Get<CanvasGroup>()->opacity, 0);
    Frames(6, 0.05f);
    EXPECT_EQ(text->Get<CanvasGroup>()->opacity, 1);
    EXPECT_GT(label->Object().Position().y, 4.2f);
    EXPECT_NEAR(Life(text), 1.5f - 0.3f + 0.2f, 0.11f);

    ExpectError("there is no floating text \"Coins0\"");
    EXPECT_FALSE(SpawnTekstiAlias::Hae("Coins0"));
}

TEST_F(EffectsTest, TextsCanBeReadToTheirEnd) {
    Ref<Camera> camera = GameObject::Make("Camera").Add<Camera>();
    const Box seen = camera->Seen();
    for (Vector2 share : {Vector2{0.01f, 0.2f}, Vector2{0.99f, 0.2f}, Vector2{0.99f, 0.7f}}) {
        Ref<SpawnTeksti> text = SpawnTekstiAlias::Hae("Powerup")->obj.Make();
        text->Kaynnista("Miner mania", seen.At(share), 1);
        Frames(40, 0.02f);
        UI::Arrange();
        const GameObject& label = text->Object().GetBelow<Text>()->Object();
        const Vector2 half = label.RectSize() * 0.5f;
        EXPECT_TRUE(seen.Contains(label.ToWorld().Bounds({half * -1, half}))) << share.x << ", " << share.y;
    }
    // Where nobody looks, it stays.
    Ref<SpawnTeksti> text = SpawnTekstiAlias::Hae("Powerup")->obj.Make();
    text->Kaynnista("Miner mania", seen.max + Vector2{1, 0}, 1);
    EXPECT_EQ(text->Object().Position().XY(), seen.max + Vector2(1, 0));
}

TEST_F(EffectsTest, ParticlesEndOrAreKept) {
    Ref<ParticleControl> effects = ParticleControl::Instance();
    auto& shown = effects->Object().Children();
    effects->Spawn("Kaivosbuildaus", {5, 6});
    EXPECT_EQ(shown.at(0)->Position(), Vector3(5, 6));
    EXPECT_FALSE(effects->OnkoParticlea("Kaivosbuildaus"));
    EXPECT_NEAR(Life(Ref(shown[0])), 3, 0.11f);

    // Rain that takes the place of older rain lets that end.
    effects->Spawn("Sade", {});
    Ref<ParticleSystem> old = effects->HaeParticle("Sade");
    Frames(20, 0.1f);
    effects->Spawn("Sade", {});
    Ref<ParticleSystem> rain = effects->HaeParticle("Sade");
    EXPECT_NE(rain, old);
    EXPECT_LT(Life(old), 3);
    EXPECT_TRUE(rain);

    // Whoever ends it by itself needn't tell.
    World::DestroyNow(&rain->Object());
    EXPECT_FALSE(effects->OnkoParticlea("Sade"));
    effects->Spawn("Sade", {});
    effects->PoistaParticleJosLoytyy("Sade");
    effects->PoistaParticleJosLoytyy("Sade");
    EXPECT_TRUE(shown.empty());

    ExpectError("there is no particle effect \"Rain\"");
    effects->Spawn("Rain", {});
}

TEST_F(EffectsTest, PoolsKeepAsManyAsTheyMay) {
    ObjectPool& coins = *Pool::Instance()->GetPool(PoolType::CoinSplash);
    EXPECT_FALSE(Pool::Instance()->GetPool(PoolType::None));
    coins.SetTemplate(Template<GameObject>("floating/Coins"));
    std::vector<Ref<GameObject>> flying;
    for (int i = 0; i < 60; ++i) flying.push_back(&coins.Take());
    for (const auto& coin : flying) coins.Return(*coin);
    Frames(1, 0.1f);
    EXPECT_EQ(coins.IdleCount(), 50);
    EXPECT_EQ(World::Roots().size(), 50 + 2u);  // the pools and the animations have an object each

    ExpectError("is back in its pool already");
    coins.Return(*flying[49]);
    EXPECT_EQ(&coins.Take(), flying[49].Get());
    EXPECT_TRUE(flying[49]->Active());
    World::DestroyNow(flying[48]);
    EXPECT_EQ(&coins.Take(), flying[47].Get());
}

}  // namespace
