#include "animation/FysiikkaAnimaatio.h"
#include "animation/FysiikkaAnimaatio2.h"
#include "animation/Liiku.h"
#include "animation/LiikuBezier.h"
#include "animation/RndLiikeAnimaatio.h"
#include "animation/RotationAnimaatio.h"
#include "engine/numbers/Random.h"
#include "engine/objects/World.h"
#include "tests/animation/AnimaatioFixture.h"

using testing::ElementsAre;
using testing::FloatNear;

namespace {

class LiikeTest : public AnimaatioFixture {
protected:
    template <class Kind>
    Ref<Kind> Make(const std::string& settings) {
        return AnimaatioFixture::Make(fmt::format("\"{}\": {{{}}}", ReadableName(typeid(Kind)), settings))
            .template Get<Kind>();
    }
    static Vector2 Place(const Component& anim) { return anim.Object().Position().XY(); }
};

TEST_F(LiikeTest, KeepsAConstantSpeed) {
    std::string path = R"("kohdat": [[0, 0], [4, 3], [4, 0]], "kaytaVakionopeutta": true, "vakionopeus": {"max": 2})";
    struct Case {
        std::string settings;
        std::vector<float> seconds;
    };
    for (const Case& speeds : {Case{path, {2.5f, 1.5f}}, Case{path + R"(, "customVakionopeudet": [5, 1])", {1, 3}},
                               Case{path + R"(, "customVakionopeudet": [5])", {2.5f, 1.5f}},
                               Case{path + R"(, "pingPong": true)", {2.5f, 1.5f, 2}}}) {
        auto anim = Make<LiikeAnimaatio>(speeds.settings);
        float whole = 0;
        for (int i = 0; i < int(speeds.seconds.size()); ++i) {
            EXPECT_FLOAT_EQ(anim->KohdanValiaika(i), speeds.seconds[i]) << speeds.settings;
            whole += speeds.seconds[i];
        }
        EXPECT_FLOAT_EQ(anim->AnimKesto(), whole);
    }
}

TEST_F(LiikeTest, FacesWhereItGoes) {
    auto anim = Make<LiikeAnimaatio>(R"("kohdat": [[2, 0], [5, 0], [5, 3], [2, 3]], "loop": true)");
    int turns = 0;
    anim->onLiikeKaannytty.Add(anim, [&] { ++turns; });
    anim->Kaynnista();
    EXPECT_EQ(anim->Object().Scale(), (Vector2{-1, 1}));
    Frames(2, 1.1f);
    EXPECT_EQ(anim->Object().Scale(), (Vector2{1, 1}));
    Frames(1, 1.1f);
    EXPECT_EQ(turns, 3);
}

TEST_F(LiikeTest, FollowsTheObjectsThatAreShown) {
    GameObject& way = GameObject::Make("Way");
    way.SetPosition(Vector2{10, 0});
    GameObject& first = GameObject::Make("First", &way);
    GameObject::Make("Hidden", &way).SetActive(false);
    GameObject::Make("Second", &first).SetLocalPosition(Vector2{1, 2});
    GameObject::Make("Third", &way).SetLocalPosition(Vector2{5, 0});
    auto anim = Make<LiikeAnimaatio>(R"("liiketyyppi": "local", "kaytaAluetta": true)");
    anim->AsetaUudetWaypointit(&way);
    EXPECT_THAT(anim->Kohdat(), ElementsAre(Vector2{10, 0}, Vector2{11, 2}, Vector2{15, 0}));
}

TEST_F(LiikeTest, WandersInItsArea) {
    auto flying = Make<LiikeAnimaatio>(
        R"("kaytaAluetta": true, "alue": {"min": [5, 5], "max": [9, 6]}, "vakionopeus": {"max": 100})");
    auto walking = Make<RndLiikeAnimaatio>(R"("loop": true, "alueVanha": {"min": [5, 5], "max": [9, 6]},
        "delayRange": {"min": 1, "max": 3}, "vakionopeusRange": {"min": 4, "max": 5})");
    Box area{{5, 5}, {9.001f, 6.001f}};
    Vector2 before;
    for (int leg = 0; leg < 5; ++leg) {
        flying->Kaynnista();
        EXPECT_EQ(flying->Kohdat()[0], before);
        Frames(1, 1);
        before = Place(*flying);
        EXPECT_TRUE(area.Contains(before));
    }
    walking->Kaynnista();
    for (int leg = 0; leg < 5; ++leg) {
        while (walking->AnimKaynnissa()) Frames(1, 0.05f);
        EXPECT_TRUE(area.Contains(Place(*walking)));
        EXPECT_GE(walking->DelayLeft(), 0.9f);
        EXPECT_LE(walking->DelayLeft(), 3);
        while (!walking->AnimKaynnissa()) Frames(1, 0.05f);
    }
}

TEST_F(LiikeTest, FallsAndFliesAsThingsDo) {
    auto falling = Make<GravityAnimaatio>(R"("kohdat": [[0, 4.905], [2, 0]])");
    falling->Kaynnista();
    EXPECT_FLOAT_EQ(falling->AnimKesto(), 1);
    Frames(1, 0.5f);
    EXPECT_NEAR(Place(*falling).y, 4.905f * 0.75f, 1e-4);
    Frames(2, 0.4f);
    EXPECT_EQ(Place(*falling), (Vector2{2, 0}));

    // Too low an arc is raised, just so far that it reaches its target.
    auto thrown = Make<FysiikkaAnimaatio>(R"("loppuPos": [10, 8])");
    thrown->Kaynnista();
    EXPECT_EQ(thrown->apexHeight, 8);
    EXPECT_NEAR(thrown->AnimKesto(), 1.277f, 1e-3);
    Frames(1, 0.6385f);
    EXPECT_NEAR(Place(*thrown).x, 5, 0.01);
    Frames(2, 0.7f);
    EXPECT_EQ(Place(*thrown), (Vector2{10, 8}));
    thrown->loppuPos = {10, -8};
    thrown->Kaynnista(0);
    Frames(1, 0.1f);
    EXPECT_LT(Place(*thrown).y, 8);

    for (float up : {9.81f, 0.0f, -9.81f}) {
        auto tossed = Make<FysiikkaAnimaatio2>(R"("pohja": -10)");
        tossed->Kaynnista({3, up});
        EXPECT_NEAR(tossed->HaePutoamiskohta().y, -10, 1e-4);
        EXPECT_NEAR(tossed->HaePutoamiskohta().x, 3 * tossed->AnimKesto(), 1e-4);
    }
}

TEST_F(LiikeTest, TurnsForEver) {
    auto wheel =
        Make<RotationAnimaatio>(R"("jatkuvaRotation": true, "kaytaVakionopeutta": true, "vakionopeus": {"max": 90})");
    int rounds = 0;
    wheel->OnAnimaatioPaadyssa.Add(wheel, [&] { ++rounds; });
    wheel->Kaynnista();
    Frames(3, 1);
    EXPECT_EQ(wheel->HaeKulma(), 270);
    EXPECT_EQ(wheel->HaeKulmaValilta(0, 180), -90);
    EXPECT_TRUE(wheel->OnkoSamaKulma(-90));
    EXPECT_FALSE(wheel->OnkoSamaKulma(90));
    Frames(2, 1);
    EXPECT_EQ(rounds, 1);
    EXPECT_EQ(wheel->HaeKulma(), 90);
}

// The movers that don't belong to the framework.
TEST_F(LiikeTest, PatrolsSlidesAndJumps) {
    GameObject& guard = AnimaatioFixture::Make(R"("Liike": {})");
    GameObject& nowhere = AnimaatioFixture::Make(R"("Liike": {"pisteet": [0, 0]})");
    Frames(49, 0.1f);
    EXPECT_NEAR(guard.Position().x, -4.9f, 0.11);
    EXPECT_EQ(guard.Scale().x, -1);
    Frames(100, 0.1f);
    EXPECT_NEAR(guard.Position().x, 5, 0.25);
    EXPECT_EQ(guard.Scale().x, 1);
    EXPECT_EQ(nowhere.Position().x, 0);

    auto sliding = Make<Liiku>(R"("liikkuminen": [4, 2], "kaantyminenZ": 90)");
    sliding->Kaynnista();
    auto jumping = Make<LiikuBezier>("");
    int ready = 0;
    jumping->onBezierReady.Add(jumping, [&] { ++ready; });
    jumping->Liiku({0, 0}, {2, 0});
    Frames(4, 0.125f);
    EXPECT_NEAR(Place(*jumping).x, 0, 1e-4);
    EXPECT_NEAR(Place(*jumping).y, 1.5f, 1e-4);
    EXPECT_EQ(Place(*sliding), (Vector2{2, 1}));
    Frames(5, 0.125f);
    EXPECT_EQ(Place(*sliding), (Vector2{4, 2}));
    EXPECT_EQ(Place(*jumping), (Vector2{2, 0}));
    EXPECT_EQ(jumping->Object().Scale(), (Vector2{1, 1}));
    EXPECT_EQ(ready, 1);
}

}  // namespace
