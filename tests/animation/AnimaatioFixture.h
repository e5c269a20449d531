#pragma once

#include <gmock/gmock.h>

#include <string>

#include "engine/objects/Component.h"

class Animaatio;

// Animations on objects made from the text of a data file, moved frame by frame.
class AnimaatioFixture : public testing::Test {
protected:
    AnimaatioFixture();
    ~AnimaatioFixture() override;

    // An object with these components, as a template lists them.
    GameObject& Make(const std::string& components, Ref<GameObject> parent = {});
    // Frames of any length.
    static void Frames(int count, float seconds);
};
