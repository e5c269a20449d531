#pragma once

#include "core/InitPCComponent.h"
#include "engine/data/Enum.h"

// With what a button comes: the first main task, or the achievements.
ENUM(HudNappiAvaaja, firstTask, achievements)

// A button of the main screen that isn't there from the start. What it leads to may still be locked when it comes: a
// LukitusObj beside it promises that with a padlock.
class HudNappi : public InitPCComponent {
public:
    void Init() override;

private:
    void Refresh();

    Ref<GameObject> nappi;
    HudNappiAvaaja avaaja = HudNappiAvaaja::firstTask;
    bool inEvents = true;
    FIELDS(nappi, avaaja, inEvents)
    COMPONENT(HudNappi, InitPCComponent)
};
