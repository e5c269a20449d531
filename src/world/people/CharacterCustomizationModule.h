#pragma once

#include "engine/render/SpriteRenderer.h"
#include "online/social/ConsultantFigure.h"

// A consultant's look in the world, in place of the one picture that others are.
class CharacterCustomizationModule : public ConsultantFigure {
public:
    // One of each kind, whatever is sold.
    void SetRandomCustomizations();
    // From his feet to where his hat ends.
    float Height() const;

protected:
    void Show(Layer layer, Asset<Sprite> picture) override;

private:
    Ref<SpriteRenderer> eyes, shirt, hat, skinColor;
    FIELDS(eyes, shirt, hat, skinColor)
    COMPONENT(CharacterCustomizationModule, ConsultantFigure)
};
