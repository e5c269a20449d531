#pragma once

#include <vector>

#include "engine/data/Template.h"
#include "engine/objects/World.h"

// A list in a window that has one row for each of what it shows. Rows that are there stay, and show something else.

template <class Row>
void KeepRows(std::vector<Ref<Row>>& rows, const Template<Row>& look, const Ref<GameObject>& parent,
              std::size_t count) {
    while (rows.size() < count) rows.push_back(look.Make(parent));
    for (; rows.size() > count; rows.pop_back()) World::DestroyNow(&rows.back()->Object());
}

template <class Row, class Items, class Show>
void ShowRows(std::vector<Ref<Row>>& rows, const Template<Row>& look, const Ref<GameObject>& parent, const Items& items,
              Show show) {
    KeepRows(rows, look, parent, items.size());
    for (std::size_t i = 0; i < items.size(); ++i) show(*rows[i], items[i]);
}
