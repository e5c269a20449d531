#include "animation/CameraZoomAnimaatio.h"
#include "animation/FadeAnimaatio.h"
#include "animation/ImageAnimaatio.h"
#include "animation/KirjoitusAnimaatio.h"
#include "engine/render/Camera.h"
#include "engine/render/SpriteRenderer.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "tests/animation/AnimaatioFixture.h"

using testing::ElementsAre;
using testing::FloatNear;
using testing::Pointwise;

namespace {

using Values = std::vector<float>;

float X(GameObject& object) {
    return object.Position().x;
}
float Number(GameObject& object) {
    return std::stof("0" + object.Get<Text>()->GetText());
}

class AnimaatioKindsTest : public AnimaatioFixture {
protected:
    // What is seen after each frame since it was started.
    Values Course(const std::string& components, float (*shown)(GameObject&), int frames, float seconds) {
        GameObject& object = Make(components);
        object.Get<Animaatio>()->Kaynnista();
        Values values;
        for (int i = 0; i < frames; ++i) {
            Frames(1, seconds);
            values.push_back(shown(object));
        }
        return values;
    }
};

// Frames of 0.4 s, segments of 1 s.
TEST_F(AnimaatioKindsTest, ShowTheirValuesFrameByFrame) {
    struct {
        std::string components;
        float (*shown)(GameObject&);
        Values expected;
    } cases[] = {
        {R"("LiikeAnimaatio": {"kohdat": [[0, 0], [10, 0]], "pingPong": true})", X, {4, 8, 10, 6, 2, 0, 0}},
        {R"("LiikeAnimaatio": {"kohdat": [[0, 0], [10, 0]], "mehustus": "QuadrIn"})", X, {1.6f, 6.4f, 10, 10}},
        {R"("KokoAnimaatio": {"kohdat": [[1, 1], [2, 3]]})",
         [](GameObject& object) { return object.Scale().y; },
         {1.8f, 2.6f, 3, 3}},
        {R"("RotationAnimaatio": {"kohdat": [[0, 10], [0, 20]]})",
         [](GameObject& object) { return object.Angles().z; },
         {14, 18, 20, 20}},
        // These show the next segment's beginning in the frame that ends one, and stop at their last value;
        {R"("CanvasGroup": {}, "FadeCanvasGroupAnimaatio": {"kohdat": [0, 1, 0.5]})",
         [](GameObject& object) { return object.Get<CanvasGroup>()->opacity; },
         {0.4f, 0.8f, 1, 0.8f, 0.6f, 0.5f, 0.5f}},
        {R"("SpriteRenderer": {}, "FadeSpriteAnimaatio": {"tyhjaPaadyssa": true})",
         [](GameObject& object) { return object.Get<SpriteRenderer>()->tint.a; },
         {0.4f, 0.8f, 0}},
        {R"("Image": {}, "ImageFilledAnimaatio": {"kohdat": [0.5, 1]})",
         [](GameObject& object) { return object.Get<Image>()->Fill(); },
         {0.7f, 0.9f, 1}},
        {R"("Text": {}, "TekstiAnimaatio": {"kohdat": [0, 10]})", Number, {4, 8, 10}},
        // this one shows it while it still runs;
        {R"("Text": {}, "MaaraAnimaatio": {"kohdat": [0, 10]})", Number, {4, 8, 10}},
        // and a camera stays where it was last.
        {R"("Camera": {}, "CameraZoomAnimaatio": {"kohdat": [5, 10]})",
         [](GameObject& object) { return object.Get<Camera>()->halfHeight; },
         {7, 9, 9}},
    };
    for (const auto& kind : cases) {
        SCOPED_TRACE(kind.components);
        EXPECT_THAT(Course(kind.components, kind.shown, int(kind.expected.size()), 0.4f),
                    Pointwise(FloatNear(1e-4f), kind.expected));
    }
}

TEST_F(AnimaatioKindsTest, ShowTheirEndAtOnceIfTheyTakeNoTime) {
    auto opacity = [](GameObject& object) { return object.Get<CanvasGroup>()->opacity; };
    auto fill = [](GameObject& object) { return object.Get<Image>()->Fill(); };
    auto zoom = [](GameObject& object) { return object.Get<Camera>()->halfHeight; };
    struct {
        const char* components;
        float (*shown)(GameObject&);
        float end = 0.5f;
    } cases[] = {
        {R"("LiikeAnimaatio": {"valiaika": 0, "kohdat": [[1, 0], [0.5, 0]]})", X},
        {R"("LiikeBezierAnimaatio": {"valiaika": 0, "kohdat": [[1, 0], [0.5, 0]]})", X},
        {R"("GravityAnimaatio": {"kohdat": [[1, 5], [0.5, 5]]})", X},
        {R"("CanvasGroup": {}, "FadeCanvasGroupAnimaatio": {"valiaika": 0, "kohdat": [1, 0.5]})", opacity},
        {R"("Image": {}, "ImageFilledAnimaatio": {"valiaika": 0, "kohdat": [1, 0.5]})", fill},
        {R"("Camera": {}, "CameraZoomAnimaatio": {"valiaika": 0, "kohdat": [1, 0.5]})", zoom},
        {R"("Text": {}, "TekstiAnimaatio": {"valiaika": 0, "kohdat": [1, 2]})", Number, 2},
        {R"("Text": {}, "MaaraAnimaatio": {"valiaika": 0, "kohdat": [1, 2]})", Number, 2},
        {R"("Text": {}, "KirjoitusAnimaatio": {"kohdat": ["5", "2"]})", Number, 2},
    };
    for (const auto& kind : cases)
        EXPECT_EQ(Course(kind.components, kind.shown, 1, 0.1f), Values{kind.end}) << kind.components;
}

// A letter each 0.025 s: tags take no time, a picture takes that of a letter, and an umlaut no more than an a.
TEST_F(AnimaatioKindsTest, TypeATextAsPlayersReadIt) {
    struct Case {
        std::string text;
        int letters;
    };
    for (const Case& typed :
         {Case{"Hello", 5}, Case{"Tyhjää 鉱山", 9}, Case{"<b>a</b><sprite=0><color=#24F668>b</color>", 3}}) {
        SCOPED_TRACE(typed.text);
        GameObject& object = Make(R"("Text": {"text": "old"}, "KirjoitusAnimaatio": {})");
        Ref<Text> text = object.Get<Text>();
        Ref<KirjoitusAnimaatio> anim = object.Get<KirjoitusAnimaatio>();
        anim->KaynnistaTekstilla(typed.text);
        EXPECT_FLOAT_EQ(anim->AnimKesto(), typed.letters * 0.025f);
        for (int letter = 1; letter <= typed.letters; ++letter) {
            Frames(1, letter == 1 ? 0.02f : 0.025f);
            EXPECT_EQ(text->GetText(), typed.text);
            EXPECT_EQ(text->VisibleCharacters(), letter);
        }
        EXPECT_TRUE(anim->AnimKaynnissa());
        Frames(1, 0.025f);
        EXPECT_FALSE(anim->AnimKaynnissa());
        // What is written next isn't cut short.
        text->SetText("A longer text");
        EXPECT_EQ(text->VisibleCharacters(), -1);
        // Nothing of it is seen too early, and a slow frame swallows none of it.
        anim->KaynnistaTekstilla(typed.text);
        EXPECT_EQ(text->VisibleCharacters(), 0);
        Frames(1, 1);
        EXPECT_EQ(text->VisibleCharacters(), typed.letters);
    }
}

TEST_F(AnimaatioKindsTest, TurnThePagesOfAFlipBook) {
    GameObject& object = Make(R"("Image": {}, "ImageAnimaatio": {"valiaika": 0.1, "poisPaaltaPaadyssa": true,
        "spritet": ["icons/coin", "icons/diamond", "icons/flame"]})");
    Ref<Image> image = object.Get<Image>();
    auto seen = [&] { return image->GetSprite() ? image->GetSprite()->name : "nothing"; };
    Ref<ImageAnimaatio> anim = object.Get<ImageAnimaatio>();
    anim->Kaynnista();
    std::vector<std::string> pages;
    for (int i = 0; i < 4; ++i) {
        Frames(1, i == 0 ? 0.05f : 0.11f);
        pages.push_back(seen());
    }
    EXPECT_THAT(pages, ElementsAre("nothing", "icons/diamond", "icons/flame", "icons/coin"));
    EXPECT_FALSE(object.Active());
    anim->AsetaKohta(2);
    anim->VaihdaSpritet({Sprite::Find("icons/star")});
    EXPECT_EQ(seen(), "icons/coin");
}

TEST_F(AnimaatioKindsTest, FadeAgainAsFastAsTheLastTime) {
    GameObject& object = Make(R"("CanvasGroup": {}, "FadeCanvasGroupAnimaatio": {})");
    Ref<CanvasGroup> group = object.Get<CanvasGroup>();
    Ref<FadeAnimaatio> fade = object.Get<FadeAnimaatio>();
    int ends = 0;
    fade->OnAnimaatioPaadyssa.Add(fade, [&] { ++ends; });
    fade->FadeIn(0.5f);
    EXPECT_EQ(group->opacity, 0);
    Frames(2, 0.25f);
    EXPECT_EQ(group->opacity, 1);
    EXPECT_EQ(ends, 0);
    Frames(1, 0.25f);
    fade->FadeOut(1, 0);
    Frames(1, 0.25f);
    EXPECT_EQ(group->opacity, 0.5f);
    EXPECT_EQ(ends, 1);

    // One that was never shown doesn't touch its group.
    GameObject& hidden = GameObject::Make("Hidden");
    hidden.SetActive(false);
    GameObject& below = Make(R"("CanvasGroup": {}, "FadeCanvasGroupAnimaatio": {})", &hidden);
    below.Get<FadeAnimaatio>()->Aseta(0);
    EXPECT_EQ(below.Get<CanvasGroup>()->opacity, 1);
}

TEST_F(AnimaatioKindsTest, ZoomFromWhereTheCameraIs) {
    GameObject& object = Make(R"("Camera": {"halfHeight": 5}, "CameraZoomAnimaatio": {})");
    object.Get<CameraZoomAnimaatio>()->ZoomTo(8);
    Frames(2, 0.4f);
    EXPECT_FLOAT_EQ(object.Get<Camera>()->halfHeight, 5 + 3 * 0.8f);
    Frames(1, 0.4f);
    EXPECT_FLOAT_EQ(object.Get<Camera>()->halfHeight, 5 + 3 * 0.8f);
}

}  // namespace
