#pragma once

#include "engine/objects/Component.h"
#include "online/MineFacts.h"

class Image;
class Text;

// A mine that the player may go on with.
class MineCard : public Component {
public:
    void Show(const MineFacts& mine);

private:
    Ref<Image> planet;
    Ref<Text> device, damage, place, level, secondsPlayed, lastPlayed;
    FIELDS(planet, device, damage, place, level, secondsPlayed, lastPlayed)
    COMPONENT(MineCard, Component)
};
