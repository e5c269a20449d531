#pragma once

#include "core/InitPCComponent.h"

// A button of the main screen that comes with the first main task. What it leads to may still be locked by then: a
// LukitusObj beside it promises that with a padlock.
class FirstTaskNappi : public InitPCComponent {
public:
    void Init() override;

private:
    void Refresh();

    Ref<GameObject> nappi;
    bool inEvents = true;
    FIELDS(nappi, inEvents)
    COMPONENT(FirstTaskNappi, InitPCComponent)
};
