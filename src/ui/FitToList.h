#pragma once

#include "engine/ui/Arranger.h"

class ScrollView;

// Lets a window that fills the screen end where its list ends: on tall phones a short one left much of it empty.
class FitToList : public Arranger {
public:
    void OnCreate() override;

protected:
    void Arrange() override;

private:
    Ref<GameObject> panel;  // the window; the list beside this grows with it
    float leastHeight = 0;  // of the panel, for what else it shows
    FIELDS(panel, leastHeight)

    float whole = 0;  // the panel's size where it fills the screen
    COMPONENT(FitToList, Arranger)
};
