#include "ui/ModalWindow.h"
#include "ui/Patience.h"

#include <gmock/gmock.h>

#include "engine/data/Define.h"
#include "engine/ui/Button.h"
#include "engine/ui/Text.h"
#include "online/social/UsernameValidator.h"
#include "tests/GameHarness.h"

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

class ModalWindowTest : public testing::Test {
protected:
    static ModalWindow& Window() { return *ModalWindow::Instance(); }
    std::string Text() { return Window().IsOpen() ? game.Print("Dialog/Card/Text.Text.text").Text() : ""; }
    // A callback that notes what was answered.
    Callback<> Note(const std::string& what) {
        return Callback<>(&Window(), [this, what] { notes.push_back(what); });
    }
    void Tap(const std::string& button) {
        game.Run(0.4);
        game.Answer(button);
    }

    GameHarness game{{.scene = "WindowStates"}};
    std::vector<std::string> notes;
};

// Asks two things at once, as different parts of the game may.
class Asker : public Component {
public:
    Routine<> Ask(std::string question) {
        MWResult answer = co_await ModalWindow::AskYesNo(question);
        answers.push_back(question + " " + std::string(EnumName(answer)));
    }
    std::vector<std::string> answers;

private:
    COMPONENT(Asker, Component)
};
DEFINE_COMPONENT(Asker)

}  // namespace

TEST_F(ModalWindowTest, ShowsOneRequestAfterTheOtherInAllItsForms) {
    ModalWindow::Show("Hello", "Title", {}, {}, Note("continued"));
    ModalWindow::ShowYesNo("Sure?", "", {}, {}, Note("yes"), Note("no"));
    std::optional<Patience> patience("Wait");
    ModalWindow::ShowYesNo("Really?", "", {}, {}, Note("yes"), Note("no"));
    EXPECT_EQ(Text(), "Hello");
    EXPECT_TRUE(game.Find("Card/Ribbon").Shown());
    Tap("Continue");
    EXPECT_EQ(Text(), "Sure?");
    EXPECT_FALSE(game.Find("Card/Ribbon").Shown());
    Tap("No");
    EXPECT_EQ(*ModalWindow::Result, MWResult::undefined) << "another request is open";
    EXPECT_EQ(Text(), "Wait");
    game.Press(Key::Escape);
    EXPECT_EQ(Text(), "Wait") << "nobody gets away from that";
    patience.reset();
    Tap("Yes");
    EXPECT_EQ(Text(), "");
    EXPECT_EQ(*ModalWindow::Result, MWResult::yes);
    EXPECT_THAT(notes, ElementsAre("continued", "no", "yes"));
}

TEST_F(ModalWindowTest, EachWaitsForTheAnswerToHisOwnQuestion) {
    Ref<Asker> asker = GameObject::Make("Asker").Add<Asker>();
    asker->StartRoutine(asker->Ask("Tea?"));
    asker->StartRoutine(asker->Ask("Buns?"));
    Tap("Yes");
    game.Run(0.1);
    EXPECT_THAT(asker->answers, ElementsAre("Tea? yes"));
    game.Press(Key::Escape);
    game.Run(0.1);
    EXPECT_THAT(asker->answers, ElementsAre("Tea? yes", "Buns? no"));
}

TEST_F(ModalWindowTest, AnInstantRequestInterruptsButNeverAsksAgainWhatWasAnswered) {
    ModalWindow::ShowYesNo("Slow", "", {}, {},
                           Callback<>(&Window(), [] { ModalWindow::ShowInstant({.text = "From the answer"}); }));
    ModalWindow::Show("Next");
    ModalWindow::ShowInstant({.text = "Quick"});
    EXPECT_EQ(Text(), "Quick");
    Tap("Continue");
    EXPECT_EQ(Text(), "Slow");
    Tap("Yes");
    EXPECT_EQ(Text(), "From the answer");
    Tap("Continue");
    EXPECT_EQ(Text(), "Next");
    Tap("Continue");
    EXPECT_EQ(Text(), "");
}

TEST_F(ModalWindowTest, TakesTextsThatAreNotEmpty) {
    auto request = ModalWindow::Show(
        {.kind = ModalWindowKind::Input, .text = "Name?", .inputValidator = UsernameValidator::Validate});
    game.Run(0.4);
    auto canSubmit = [&] { return game.Find("Buttons/Submit").Get<Button>()->CanBeUsed(); };
    EXPECT_FALSE(canSubmit());
    game.Type("  Gold  Miner!");
    EXPECT_TRUE(canSubmit());
    Tap("Submit");
    EXPECT_EQ(request->input, "Gold Miner");
    EXPECT_EQ(request->answer.Result(), MWResult::yes);

    request = ModalWindow::ShowInputField("Name?", "", {}, {}, {}, Note("exit"));
    game.Press(Key::Escape);
    EXPECT_EQ(request->answer.Result(), MWResult::undefined);
    EXPECT_THAT(notes, IsEmpty());
}

TEST(UsernameValidator, KeepsNamesShortAndReadable) {
    struct Case {
        const char* text;
        int caret;
        char32_t letter;
        bool taken;
    };
    for (const Case& c :
         std::initializer_list<Case>{{"", 0, 'A', true},
                                     {"", 0, ' ', false},
                                     {"Gold", 4, ' ', true},
                                     {"Gold ", 5, ' ', false},
                                     {"Gold", 0, ' ', false},
                                     {"é", 1, ' ', true},
                                     {"", 0, U'ß', true},
                                     {"", 0, U'鉱', true},
                                     {"", 0, U'한', true},
                                     {"a", 1, '-', true},
                                     {"a", 1, '!', false},
                                     {"a", 1, '@', false},
                                     {"a", 1, U'😀', false},
                                     {"a", 1, U'\u0E01', false},  // no letters for it in the game's font
                                     {"ééééééééééééééééé", 17, 'x', true},
                                     {"éééééééééééééééééé", 18, 'x', false}}) {
        EXPECT_EQ(UsernameValidator::Validate(c.text, c.caret, c.letter), c.taken ? c.letter : 0)
            << c.text << " + " << static_cast<unsigned>(c.letter);
    }
}
