#pragma once

#include "engine/objects/Component.h"

// Tells the layout around its object how much room to give it. What isn't set is left to the object's own rect.
class LayoutElement : public Component {
public:
    // The size it would like; -1 for that of its rect.
    Vector2 Preferred() const { return {width, height}; }
    void SetHeight(float newHeight);
    // How far it may shrink where room is short.
    Vector2 Minimum() const { return {minWidth, minHeight}; }
    // Its part in what room is left over: one of 2 gets twice as much as one of 1.
    Vector2 Flexible() const { return {flexWidth, flexHeight}; }
    // Whether it lies where it wants, out of the row.
    bool Ignored() const { return ignored; }

private:
    float width = -1, height = -1;
    float minWidth = -1, minHeight = -1;
    float flexWidth = 0, flexHeight = 0;
    bool ignored = false;

    FIELDS(width, height, minWidth, minHeight, flexWidth, flexHeight, ignored)
    COMPONENT(LayoutElement, Component)
};
