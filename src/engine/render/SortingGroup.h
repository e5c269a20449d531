#pragma once

#include "engine/render/Renderer.h"

// Lets everything on its object and below it sort as one, such as the parts of a person: nothing can come between them.
class SortingGroup : public Renderer {
public:
    void Draw(Painter& painter, const Camera& camera) override;
    // It is seen only by what it holds.
    Box WorldBounds() const override { return nowhere; }

private:
    friend class Renderer;

    std::vector<Seen> seen;

    COMPONENT(SortingGroup, Renderer)
};
