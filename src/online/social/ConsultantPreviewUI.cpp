#include "online/social/ConsultantPreviewUI.h"

#include "engine/data/Define.h"

DEFINE_COMPONENT(ConsultantPreviewUI)

void ConsultantPreviewUI::Show(Layer layer, Asset<Sprite> picture) {
    std::array{eyes, shirt, hat, skinColor}.at(layer)->SetSprite(picture);
}
