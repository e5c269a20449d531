#pragma once

#include "engine/objects/Component.h"

class Image;
class Text;
struct FortuneWheelCellData;

// One cell of the wheel, with its prize.
class FortuneWheelCellUI : public Component {
public:
    void Init(const FortuneWheelCellData& cellData);

private:
    Ref<Text> prizeName;
    Ref<Image> displayImage;
    FIELDS(prizeName, displayImage)
    COMPONENT(FortuneWheelCellUI, Component)
};
