#include "tasks/tutorial/TutorialUI.h"

#include <gtest/gtest.h>

#include "engine/data/Prototype.h"
#include "engine/objects/World.h"
#include "engine/ui/Text.h"
#include "events/GameEvent.h"
#include "foundation/texts/Localization.h"
#include "tasks/tutorial/TutorialControl.h"
#include "tests/GameHarness.h"
#include "tests/events/EnterEvent.h"

TEST(TutorialFingers, FollowWhatTheyPointAtAndEndWithIt) {
    GameHarness game;
    game.Run(2);
    GameObject& button = GameObject::Make("Somewhere", &game.Find("UI/Hud"));
    button.SetRect({.size = {130, 130}});
    TutorialUI::SpawnSormi(&button);
    const GameObject& marks = game.Find("UI/Tutorial/Marks");
    ASSERT_EQ(marks.Children().size(), 1u);

    button.SetRect({.position = {100, 200}, .size = {130, 130}});
    game.Run(0.1);
    const GameObject& finger = marks.Child(0);
    const auto placeOf = [](const GameObject& object) { return object.ToWorld().Bounds(object.LocalRect()); };
    const auto checkTouch = [&] {
        EXPECT_TRUE(placeOf(button).Contains(finger.Find("Ring")->Position().XY())) << "it taps the button";
        EXPECT_FALSE(placeOf(*finger.Find("Picture")).Contains(button.Position().XY())) << "and leaves its name free";
    };
    checkTouch();
    // At the foot of the screen the hand comes from above.
    button.SetRect({.position = {100, -580}, .size = {130, 130}});
    game.Run(0.1);
    checkTouch();
    EXPECT_GT(finger.Position().y, button.Position().y);

    button.SetActive(false);
    game.Run(0.1);
    EXPECT_FALSE(finger.Active());
    World::Destroy(&button);
    game.Run(0.1);
    EXPECT_TRUE(marks.Children().empty());
}

TEST(NewFeatureBadge, IsGoneForGoodOnceItsButtonWasTapped) {
    GameHarness game;
    game.Run(2);
    const auto makeBadge = [&] {
        Ref<GameObject> badge = &Prototype::Get("ui/NewBadge").Make(&game.Find("UI/Hud/Panel/Settings"));
        game.Run(0.1);
        return badge;
    };
    Ref<GameObject> badge = makeBadge();
    ASSERT_TRUE(badge);
    game.Tap("UI/Hud/Panel/Settings");
    game.Run(0.1);
    EXPECT_FALSE(badge);
    game.Press(Key::Escape);
    game.Run(1);
    EXPECT_FALSE(makeBadge()) << "the player has seen it";
}

TEST(TutorialSpeech, WelcomesWhoeverComesToAnEventWithItsOwnWords) {
    TutorialControl::isForPlayers = true;
    GameHarness game;
    EnterEvent(game, GameEvent::WildWest, "events/events");
    game.Run(2);
    EXPECT_EQ(game.Find("UI/Tutorial/Speech").GetBelow<Text>()->GetText(), Localization::FromKey("event west welcome"));
    EXPECT_TRUE(game.Find("UI/Tutorial/Marks/Hole").Shown()) << "the rest of the screen is dim";
    TutorialControl::isForPlayers = false;
}
