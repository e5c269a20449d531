#pragma once

#include <string>

#include "engine/objects/GameObject.h"
#include "tasks/tutorial/TutorialData.h"

// Where the tutorial's finger points: at what a step asks for, or at the way there. Whoever has closed the shop in the
// middle of a step is shown the shop's button, from the map the one back to the street, and so on.
class TutorialPointer {
public:
    // Where the finger is now, and why.
    enum class Way { none, there, towards, outOfWindow, swipe, windowPoints };
    struct Aim {
        Way way = Way::none;
        Ref<GameObject> object;
        bool swipesRight = false;  // the finger; the camera goes the other way
        bool operator==(const Aim& other) const {
            return way == other.way && object.Get() == other.object.Get() && swipesRight == other.swipesRight;
        }
    };

    void PointFor(const TutorialTapahtuma& step);
    void Stop();
    // The player may have gone elsewhere. Call it each frame.
    void Update();
    const Aim& Now() const { return aim; }
    // Whether the player looks at something else, which the step's words would only cover.
    bool IsPlayerElsewhere() const;

private:
    static Aim Find(const std::string& place);
    static Aim WayTo(const TutorialKohde& place);
    void Show() const;
    // The player has seen the way and goes on with something else. He is reminded when he comes by again.
    bool IsLeftForLater() const;

    const TutorialTapahtuma* step = nullptr;
    WindowType windowAtStart = WindowType::nothing;
    Aim aim;
    double aimedSince = 0;
    bool isShown = true, isLeftForLater = false;
};
