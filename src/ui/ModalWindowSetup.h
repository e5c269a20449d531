#pragma once

#include <string>

#include "engine/data/Asset.h"
#include "engine/data/Enum.h"
#include "engine/data/Template.h"
#include "engine/objects/Callback.h"
#include "engine/render/Sprite.h"
#include "engine/routines/Task.h"
#include "engine/ui/TextField.h"

ENUM(MWResult, undefined, yes, no)

// What a dialog is for: it tells something, asks yes or no, asks for a text, or only for patience (ui/Patience.h).
ENUM(ModalWindowKind, Continue, Empty, YesNo, Input)

// One request to the game's dialog. It is shown as soon as those before it are answered.
struct ModalWindowSetup {
    ModalWindowKind kind = ModalWindowKind::Continue;
    std::string text;
    std::string title;  // without one, the dialog has no ribbon
    Asset<Sprite> image;
    Template<GameObject> templateObj;  // something live in the place of the picture
    float fontSize = 22;

    Callback<> onYesAction;  // also of the continue button
    Callback<> onNoAction;   // also of the exit button of a text question

    // -- for a text question --
    Callback<std::string> onSubmitAction;
    std::string inputTitle;
    std::string placeholderText;  // the usual one if empty
    int characterLimit = 0;
    FieldKind contentType = FieldKind::any;
    std::function<char32_t(const std::string& text, int caret, char32_t letter)> inputValidator;
    std::string input;  // what the player wrote, once he has submitted it

    // Done when this very request is over: with the player's answer, or undefined if it was closed without one.
    Task<MWResult> answer;
};
