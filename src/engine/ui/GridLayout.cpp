#include "engine/ui/GridLayout.h"

#include "engine/data/Define.h"

DEFINE_COMPONENT(GridLayout)

void GridLayout::SetColumns(int count) {
    if (columns == count) return;
    columns = count;
    Object().ContentChanged();
}

Vector2 GridLayout::CellIn(float width) const {
    if (cell.x > 0) return cell;
    float room = RoomWithin({width, 0}).x - spacing.x * static_cast<float>(columns - 1);
    return {std::max(room / static_cast<float>(std::max(columns, 1)), 0.f), cell.y};
}

Vector2 GridLayout::ContentSize(float width) const {
    int count = static_cast<int>(Members().size()), across = std::max(columns, 1);
    Vector2 cells{static_cast<float>(std::min(count, across)), static_cast<float>((count + across - 1) / across)};
    Vector2 gaps{std::max(cells.x - 1, 0.f), std::max(cells.y - 1, 0.f)};
    return CellIn(width) * cells + spacing * gaps + padding.min + padding.max;
}

void GridLayout::Arrange() {
    Vector2 size = Object().RectSize(), content = ContentSize(size.x), step = CellIn(size.x);
    Vector2 corner = Vector2{padding.min.x, padding.max.y} + (size - content) * AlignShare();
    const std::vector<GameObject*>& members = Members();
    int index = 0, across = std::max(columns, 1), count = static_cast<int>(members.size()), rest = count % across;
    for (GameObject* child : members) {
        Vector2 place{static_cast<float>(index % across), static_cast<float>(index / across)};
        if (restInMiddle && count > across && index >= count - rest) place.x += static_cast<float>(across - rest) / 2;
        Place(*child, corner + place * (step + spacing), step, {1, 1});
        ++index;
    }
}
