#pragma once

#include "engine/objects/Component.h"

class CardSimpleUIObj;
class Image;
class RewardHolder;
class Text;

// One of the things that were in a chest, as they lie there together in the end.
class ChestOpeningSummaryObj : public Component {
public:
    void Init(const RewardHolder& reward);

private:
    Ref<CardSimpleUIObj> tile;
    Ref<Image> card, img;
    Ref<Text> maaraTeksti;
    FIELDS(tile, card, img, maaraTeksti)

    COMPONENT(ChestOpeningSummaryObj, Component)
};
