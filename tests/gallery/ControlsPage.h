#pragma once

#include <string>

#include "engine/objects/Component.h"
#include "engine/ui/Dropdown.h"
#include "engine/ui/Image.h"
#include "engine/ui/Slider.h"

// The gallery's page of controls: says what the player did to each, and lets a slider move the bars.
class ControlsPage : public Component {
public:
    void Say(std::string what);
    void CountUp();
    void FillBars(float share);

    void OnCreate() override;

private:
    void SayChoice(int index);

    Ref<Text> answer, counter, percent;
    Ref<Dropdown> dropdown;
    std::vector<Ref<Image>> bars;
    int count = 0;

    FIELDS(answer, counter, percent, dropdown, bars)
    METHODS(Say, CountUp, FillBars)
    COMPONENT(ControlsPage, Component)
};
