#pragma once

#include "engine/ui/Layout.h"

// Puts children one after the other, in a column or a row.
class LineLayout : public Layout {
public:
    Vector2 ContentSize(float width) const override;

protected:
    // The direction of the line.
    virtual float Vector2::*Along() const = 0;
    void Arrange() override;

private:
    // A child with the room it gets.
    struct Member {
        GameObject* object;
        Vector2 size, scale;
        float least, flexible;
    };
    std::vector<Member>& Measure() const;
    // Lets those that can grow or shrink until the line fills `room`.
    void Share(std::vector<Member>& line, float room) const;
    float Length(const std::vector<Member>& line) const;

    float spacing = 0;
    bool stretch = false;     // whether each takes the whole width of a column, or height of a row
    bool countScale = false;  // whether a child that was scaled takes more or less room

    FIELDS(spacing, stretch, countScale)
    COMPONENT(LineLayout, Layout)
};

// A column, from the top.
class VerticalLayout : public LineLayout {
protected:
    float Vector2::*Along() const override { return &Vector2::y; }

    COMPONENT(VerticalLayout, LineLayout)
};

// A row, from the left.
class HorizontalLayout : public LineLayout {
public:
    HorizontalLayout() { align = LayoutAlign::left; }

protected:
    float Vector2::*Along() const override { return &Vector2::x; }

    COMPONENT(HorizontalLayout, LineLayout)
};
