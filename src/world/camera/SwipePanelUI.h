#pragma once

#include <vector>

#include "engine/objects/Component.h"
#include "world/camera/SwipePoint.h"

class Image;

// The row of knobs that tells which spot of the street the player looks at, and which others are open by now. A tap on
// one goes there.
class SwipePanelUI : public Component {
public:
    void Init();
    void Paivita(int uusipaikka);
    void RefreshOpenKnobs(const std::vector<SwipePointData>& swipepoints);

    void OnKnobPainettu(int spot);

private:
    std::vector<Ref<Image>> knobs;  // one for each spot there may be

    FIELDS(knobs)
    METHODS(OnKnobPainettu)
    COMPONENT(SwipePanelUI, Component)
};
