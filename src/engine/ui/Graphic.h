#pragma once

#include <memory>
#include <span>
#include <vector>

#include "engine/objects/Component.h"
#include "engine/render/Material.h"
#include "engine/render/Quad.h"

class Painter;

// How a canvas wants one of its graphics drawn.
struct CanvasBrush {
    Painter& painter;
    Matrix pose;          // from the graphic's coordinates to what the painter looks at
    Box seen;             // of that; what lies outside may be left out,
    bool cut = false;     // or must be, if a mask says so
    float opacity = 1;    // of all that lies around it
    float pixelsPerUnit;  // of the canvas
};

// Something on a canvas that is seen: a picture or a text. What it consists of is kept until something about it
// changes.
class Graphic : public Component {
public:
    Color tint;
    // What a button adds to the tint to show that it is pressed, disabled and so on.
    Color stateTint;
    std::shared_ptr<Material> material;  // none for the plain picture; shared ones change together
    bool catchesPointers = true;         // a press that lands on it doesn't reach what lies behind
    bool ignoresMasks = false;

    float Opacity() const { return tint.a; }
    void SetOpacity(float opacity) { tint.a = opacity; }
    // One of the material's numbers by its name, on a material of its own.
    bool SetEffect(std::string_view name, float value);

    virtual void Draw(const CanvasBrush& brush) = 0;

protected:
    // Draws pieces that reach as far as `reach`, cut off where a mask ends.
    void DrawPieces(const std::vector<Quad>& pieces, const Box& reach, const CanvasBrush& brush) const;
    Color TintFor(const CanvasBrush& brush) const { return tint * stateTint * Color{1, 1, 1, brush.opacity}; }
    static Box ReachOf(std::span<const Quad> pieces);

    FIELDS(tint, material, catchesPointers, ignoresMasks)
    COMPONENT(Graphic, Component)
};
