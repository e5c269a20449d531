#pragma once

#include <optional>
#include <string>

#include "engine/objects/Component.h"
#include "foundation/time/DateTime.h"
#include "progression/ProgressPoint.h"

class Image;
class Text;

// By what a player knows a mine as his own. What isn't known is empty, or 0.
struct MineFacts {
    ProgressPoint progress;
    double secondsPlayed = 0;
    std::string lastPlayed;  // "yesterday, 14:05"
    std::string device;
};

// A mine that he may go on with.
class MineCard : public Component {
public:
    void Show(const MineFacts& mine);

private:
    Ref<Image> planet;
    Ref<Text> device, place, level, secondsPlayed, lastPlayed;
    FIELDS(planet, device, place, level, secondsPlayed, lastPlayed)
    COMPONENT(MineCard, Component)
};
