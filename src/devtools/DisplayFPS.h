#pragma once

#include <array>

#include "engine/objects/Component.h"

class Text;

// Tells a developer how fast frames follow each other: on average over the last 300, and right now.
class DisplayFPS : public Component {
public:
    void OnUpdate() override;

private:
    Ref<Text> teksti;
    FIELDS(teksti)

    std::array<float, 300> frameTimes{};
    int frameIndex = 0;
    COMPONENT(DisplayFPS, Component)
};
