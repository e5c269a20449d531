#pragma once

#include "animation/ArvoAnimaatio.h"

class Image;

// Lets a bar or a clock fill. Its keyframes are shares of the picture.
class ImageFilledAnimaatio : public ArvoAnimaatio<float> {
public:
    ImageFilledAnimaatio() : ArvoAnimaatio({0, 0}) {}

    void Aseta(float pr) override;

protected:
    void Init() override;

    Ref<Image> img;

private:
    FIELDS(kohdat, mehustus)
    METHODS(Aseta, AsetaKohta)
    COMPONENT(ImageFilledAnimaatio, Animaatio)
};
