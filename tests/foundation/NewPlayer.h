#pragma once

#include "engine/files/Files.h"
#include "engine/render/Atlas.h"
#include "foundation/texts/Language.h"
#include "foundation/texts/Localization.h"
#include "tests/core/save/SavesTest.h"

// A new player who reads English.
class NewPlayer : public SavesTest {
protected:
    NewPlayer() {
        Localization::SetCurrentLanguage(Language::English);
        // Balance data names them.
        static const bool havePictures = Atlas::Join(Files::AssetPath("atlas/game"));
        EXPECT_TRUE(havePictures);
    }
};
