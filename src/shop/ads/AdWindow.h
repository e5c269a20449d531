#pragma once

#include <vector>

#include "engine/objects/Callback.h"
#include "ui/CustomWindow.h"

class Text;

// One of the town's own advertisements while it plays. It shows its pictures one after the other; who closes it before
// they are over gets no reward.
class AdWindow : public CustomWindow {
public:
    Callback<bool> onClosed;  // whether it was watched to its end

    void OnCreate() override;
    void OnUpdate() override;

private:
    void OnRemoved() override;
    bool IsOver() const { return played >= duration; }
    void ShowShot(int number);

    float duration = 10;  // in seconds
    std::vector<Ref<GameObject>> shots;
    Ref<GameObject> leaveButton, doneButton;
    Ref<Text> countdown;
    FIELDS(duration, shots, leaveButton, doneButton, countdown)

    float played = 0;
    COMPONENT(AdWindow, CustomWindow)
};
