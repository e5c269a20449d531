#pragma once

#include "foundation/Localization.h"
#include "tests/core/SavesTest.h"

// A new player who reads English.
class NewPlayer : public SavesTest {
protected:
    NewPlayer() { Localization::SetCurrentLanguage(Language::English); }
};
