#include "tests/gallery/TypingText.h"

#include "engine/data/Define.h"
#include "engine/ui/Text.h"

DEFINE_COMPONENT(TypingText)

void TypingText::Begin() {
    typing.Stop();
    typing = StartRoutine(Type());
}

Routine<> TypingText::Type() {
    Ref<Text> text = Object().GetBelow<Text>();
    for (int letters = 0; letters <= text->CharacterCount(); ++letters) {
        text->SetVisibleCharacters(letters);
        co_await Seconds(1 / lettersPerSecond);
    }
}
