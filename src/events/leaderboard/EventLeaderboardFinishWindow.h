#pragma once

#include "events/EventFinishData.h"
#include "ui/CustomWindow.h"

class Image;
class Text;

// Tells the player how he did among all in an event that is over, and hangs a medal around his neck. However it closes,
// he gets what his rank pays.
class EventLeaderboardFinishWindow : public CustomWindow {
public:
    static void Open(const EventFinishData& event);
    void ApplySetup(const EventFinishData& event);

protected:
    void OnRemoved() override;

private:
    Ref<Text> finishText;
    Ref<Image> medal;
    FIELDS(finishText, medal)

    EventFinishData data;
    COMPONENT(EventLeaderboardFinishWindow, CustomWindow)
};
