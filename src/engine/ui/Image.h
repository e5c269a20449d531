#pragma once

#include "engine/data/Asset.h"
#include "engine/render/Sprite.h"
#include "engine/ui/Content.h"
#include "engine/ui/Graphic.h"

// Where a picture that is only partly shown begins; the last two go round like a clock's hand, from the top.
ENUM(FillFrom, left, right, bottom, top, clockwise, counterclockwise)

// A picture on a canvas that fills its object's rect. One with a border is stretched as a panel; one without a sprite
// is a plain area.
class Image : public Graphic, public Content {
public:
    Asset<Sprite> GetSprite() const { return sprite; }
    void SetSprite(Asset<Sprite> newSprite);
    // How much of it is shown, from 0 to 1: for bars and clocks.
    float Fill() const { return fill; }
    void SetFill(float share);

    void Draw(const CanvasBrush& brush) override;
    // Its own size; for panels, what their border needs.
    Vector2 ContentSize(float width) const override;

private:
    void Build(const Box& rect);
    void DrawAround(const CanvasBrush& brush) const;

    Asset<Sprite> sprite;
    bool tiled = false;       // repeated in its own size instead of stretched
    bool keepAspect = false;  // as large as fits, without being distorted
    float fill = 1;
    FillFrom fillFrom = FillFrom::left;

    std::vector<Quad> pieces;
    Box builtFor, reach;
    bool built = false;

    FIELDS(sprite, tiled, keepAspect, fill, fillFrom)
    COMPONENT(Image, Graphic)
};
