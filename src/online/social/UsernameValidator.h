#pragma once

#include <string>

// Decides letter by letter what the player may call himself. Friends see the name.
//
//     ModalWindow::Show({.kind = ModalWindowKind::Input, …, .inputValidator = UsernameValidator::Validate});
class UsernameValidator {
public:
    static constexpr int MAX_USERNAME_LENGTH = 18;

    // The letter, or 0 if it can't stand there. `caret` counts letters.
    static char32_t Validate(const std::string& text, int caret, char32_t letter);
    static bool IsAllowedNonLetterOrDigit(char32_t letter);
};
