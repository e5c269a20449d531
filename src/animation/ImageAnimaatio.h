#pragma once

#include "animation/KuvaAnimaatio.h"

class Image;

// A flip-book on the screen.
class ImageAnimaatio : public KuvaAnimaatio {
protected:
    void Init() override;
    void Aseta(Asset<Sprite> sprite) override;

private:
    Ref<Image> img;

    COMPONENT(ImageAnimaatio, KuvaAnimaatio)
};
