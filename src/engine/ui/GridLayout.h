#pragma once

#include "engine/ui/Layout.h"

// Puts children into rows of so many columns, from the upper left, each in a cell of the same size.
class GridLayout : public Layout {
public:
    void SetColumns(int count);
    // With the gap below it.
    float RowHeight() const { return cell.y + spacing.y; }

    Vector2 ContentSize(float width) const override;

protected:
    void Arrange() override;

private:
    Vector2 CellIn(float width) const;

    int columns = 2;
    Vector2 cell{100, 100};  // a width of 0 shares out the room there is
    Vector2 spacing;
    bool restInMiddle = false;  // a last row with fewer children stands in the middle

    FIELDS(columns, cell, spacing, restInMiddle)
    COMPONENT(GridLayout, Layout)
};
