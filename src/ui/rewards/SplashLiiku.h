#pragma once

#include <functional>

#include "engine/objects/Component.h"

class Image;

// The picture of a reward on its way from where the player got it to its counter: it bursts out, stops for a moment,
// and homes in.
class SplashLiiku : public Component {
public:
    struct Flight {
        Vector2 burst;  // where it bursts to, on its canvas
        Vector2 goal;
        Ref<GameObject> counter;  // pops when it arrives, if there is one
        float burstSeconds = 0, homeSeconds = 0;
        std::function<void()> onPerilla;  // gives the picture back
    };

    void Liiku(Flight newFlight);
    Ref<Image> img;

    void OnUpdate() override;

private:
    void Arrive();

    FIELDS(img)

    Flight flight;
    Vector2 start;
    float t = 0;
    bool isHoming = false;
    COMPONENT(SplashLiiku, Component)
};
