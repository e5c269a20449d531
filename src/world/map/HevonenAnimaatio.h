#pragma once

#include "animation/RndLiikeAnimaatio.h"

class SpriteAnimaatio;

// How animals live on the map: they trot to some place of their meadow, stand there for a while, and trot on.
class HevonenAnimaatio : public RndLiikeAnimaatio {
public:
    void Kaynnista() override;

protected:
    void OnAnimPaadyssa() override;

private:
    Ref<SpriteAnimaatio> liikeSpriteAnim;  // their legs; the first picture stands

    FIELDS(liikeSpriteAnim)
    COMPONENT(HevonenAnimaatio, RndLiikeAnimaatio)
};
