#pragma once

#include <map>

#include "engine/data/Asset.h"
#include "engine/render/Quad.h"
#include "engine/render/Renderer.h"

// A field of tiles, such as an island, that is drawn as one thing. Cells are counted from its lower left corner, which
// lies on the object's position; each takes one unit, and a tile's pivot lies on its cell's middle, so that tall ones
// reach over the rows above.
class TileMap : public Renderer {
public:
    Color tint;
    bool lit = false;  // it shines by itself, whatever shade lies over the place

    int Width() const { return width; }
    int Height() const { return height; }
    // Empties it.
    void SetSize(int newWidth, int newHeight);
    // None leaves the cell empty. Outside there are no cells.
    void SetTile(int x, int y, Asset<Sprite> tile);
    Asset<Sprite> Tile(int x, int y) const;

    void OnCreate() override;
    void Draw(Painter& painter, const Camera& camera) override;
    Box WorldBounds() const override;

private:
    size_t Index(int x, int y) const { return size_t(height - 1 - y) * width + x; }
    void Build();

    // How a data file draws the map: a letter for each cell, the uppermost row first, and the tile of each letter.
    std::vector<std::string> rows;
    std::map<std::string, Asset<Sprite>> tiles;

    int width = 0, height = 0;
    std::vector<Asset<Sprite>> cells;  // the uppermost row first
    std::vector<Quad> quads;
    std::vector<size_t> rowStarts;  // in the quads, of each row from above and of its end; none until it is drawn
    Box reach;                      // the farthest that a tile stands out of its cell, from the cell's middle

    FIELDS(tint, lit, rows, tiles)
    COMPONENT(TileMap, Renderer)
};
