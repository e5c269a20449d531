#pragma once

#include "animation/FadeAnimaatio.h"

class Image;

// Fades a picture on the screen.
class FadeUIAnimaatio : public FadeAnimaatio {
public:
    void Aseta(float opacity) override;

protected:
    void Init() override;

private:
    Ref<Image> img;

    COMPONENT(FadeUIAnimaatio, FadeAnimaatio)
};
