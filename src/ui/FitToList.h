#pragma once

#include "engine/ui/Arranger.h"

class ScrollView;

// Lets a window that fills the screen end where its list ends, or it would show an empty wall below a short one. While
// the list is hidden, the window is whole.
class FitToList : public Arranger {
public:
    void OnCreate() override;
    void OnDisable() override;

protected:
    void Arrange() override;

private:
    void SetHeight(float height);

    Ref<GameObject> panel;  // the window; the list beside this grows with it
    FIELDS(panel)

    float whole = 0;  // the panel's size where it fills the screen
    COMPONENT(FitToList, Arranger)
};
