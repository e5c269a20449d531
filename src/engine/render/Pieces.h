#pragma once

#include <vector>

#include "engine/render/Quad.h"
#include "engine/render/Sprite.h"

// Pictures that are drawn in pieces. Each adds its quads to a list that a painter can draw.
namespace Pieces {

// The whole picture, stretched to a box.
void Stretch(const Sprite& sprite, const Box& box, std::vector<Quad>& quads);
// A panel stretched to a box, while its border keeps its size.
void Slice(const Sprite& sprite, const Box& box, std::vector<Quad>& quads);
// The picture again and again from the box's upper left corner, in its own size; only the part that is `seen`.
void Tile(const Sprite& sprite, const Box& box, const Box& seen, std::vector<Quad>& quads);
// Cuts off what lies outside of the box, from the quad numbered `first` on.
void Cut(const Box& box, std::vector<Quad>& quads, size_t first = 0);

}  // namespace Pieces
