#include "animation/ScreenShake.h"

#include <gmock/gmock.h>

#include "tests/GameHarness.h"

TEST(ScreenShake, EndsWhereItWouldBeWithoutIt) {
    GameHarness game({.scene = "Harness"});
    GameObject& object = GameObject::Make("Rock");
    Ref<ScreenShake> shake = object.Add<ScreenShake>();
    shake->Shake(1, 1, 0.7f);
    game.Run(1);
    EXPECT_EQ(object.LocalPosition(), Vector3());

    // It has moved since the first one, moves on during the next, and a second shake joins in.
    object.SetLocalPosition(Vector3{10, 0, 0});
    shake->Shake(3, 1, 0.7f);
    game.Run(0.05);
    EXPECT_NE(object.LocalPosition(), (Vector3{10, 0, 0}));
    shake->Shake(2, 2, 0.5f);
    object.SetLocalPosition(object.LocalPosition() + Vector3{5, 0, 0});
    game.Run(1);
    EXPECT_NEAR(object.LocalPosition().x, 15, 1e-4);
    EXPECT_NEAR(object.LocalPosition().y, 0, 1e-4);
}
