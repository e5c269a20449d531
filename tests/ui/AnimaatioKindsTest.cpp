#include "engine/render/Camera.h"
#include "engine/render/SpriteRenderer.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "tests/ui/AnimaatioFixture.h"
#include "ui/Animaatio.h"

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
    for (const char* kind : {"LiikeAnimaatio", "LiikeBezierAnimaatio"}) {
        EXPECT_EQ(Course(fmt::format(R"("{}": {{"valiaika": 0, "kohdat": [[1, 0], [2, 0]]}})", kind), X, 1, 0.1f),
                  Values{2});
    }
    EXPECT_EQ(Course(R"("GravityAnimaatio": {"kohdat": [[1, 5], [2, 5]]})", X, 1, 0.1f), Values{2});
    for (const char* kind : {"TekstiAnimaatio", "MaaraAnimaatio"}) {
        EXPECT_EQ(
            Course(fmt::format(R"("Text": {{}}, "{}": {{"valiaika": 0, "kohdat": [1, 2]}})", kind), Number, 1, 0.1f),
            Values{2});
    }
}

}  // namespace
