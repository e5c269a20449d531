#pragma once

#include "engine/ui/Image.h"
#include "online/social/ConsultantFigure.h"

// A consultant on a canvas: "online/ConsultantPreview" shows all of him, "online/ConsultantPortrait" his head in a
// frame.
class ConsultantPreviewUI : public ConsultantFigure {
protected:
    void Show(Layer layer, Asset<Sprite> picture) override;

private:
    Ref<Image> eyes, shirt, hat, skinColor;
    FIELDS(eyes, shirt, hat, skinColor)
    COMPONENT(ConsultantPreviewUI, ConsultantFigure)
};
