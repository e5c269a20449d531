#include "engine/render/TileMap.h"

#include <algorithm>

#include "engine/data/Define.h"
#include "engine/render/Camera.h"
#include "engine/render/Painter.h"
#include "engine/render/Pieces.h"

DEFINE_COMPONENT(TileMap)

void TileMap::OnCreate() {
    if (rows.empty()) return;
    size_t longest = 0;
    for (const std::string& row : rows) longest = std::max(longest, row.size());
    SetSize(int(longest), int(rows.size()));
    for (int y = 0; y < height; y++) {
        const std::string& row = rows[height - 1 - y];
        for (int x = 0; x < int(row.size()); x++) {
            auto tile = tiles.find(row.substr(x, 1));
            if (tile != tiles.end()) SetTile(x, y, tile->second);
        }
    }
}

void TileMap::SetSize(int newWidth, int newHeight) {
    width = newWidth, height = newHeight;
    cells.assign(size_t(width) * height, {});
    reach = {{-0.5f, -0.5f}, {0.5f, 0.5f}};
    rowStarts.clear();
    ForgetBounds();
}

void TileMap::SetTile(int x, int y, Asset<Sprite> tile) {
    if (x < 0 || y < 0 || x >= width || y >= height || cells[Index(x, y)] == tile) return;
    cells[Index(x, y)] = tile;
    if (tile) reach = reach.Around(tile->Bounds());
    rowStarts.clear();
    ForgetBounds();
}

Asset<Sprite> TileMap::Tile(int x, int y) const {
    return x < 0 || y < 0 || x >= width || y >= height ? Asset<Sprite>() : cells[Index(x, y)];
}

Box TileMap::WorldBounds() const {
    if (cells.empty()) return nowhere;
    return Object().ToWorld().Bounds(
        {reach.min + Vector2{0.5f, 0.5f}, reach.max + Vector2{width - 0.5f, height - 0.5f}});
}

void TileMap::Build() {
    quads.clear();
    rowStarts = {0};
    for (int y = height - 1; y >= 0; y--) {
        for (int x = 0; x < width; x++) {
            Asset<Sprite> tile = cells[Index(x, y)];
            if (!tile) continue;
            Vector2 middle{x + 0.5f, y + 0.5f};
            Pieces::Stretch(*tile, {tile->Bounds().min + middle, tile->Bounds().max + middle}, quads);
        }
        rowStarts.push_back(quads.size());
    }
}

void TileMap::Draw(Painter& painter, const Camera& camera) {
    if (rowStarts.empty()) Build();
    const Matrix& matrix = Object().ToWorld();
    Box seen = matrix.Inverse().Bounds(camera.Seen());
    auto row = [&](float y) { return std::clamp(int(std::ceil(height - y)), 0, height); };
    size_t first = rowStarts[row(seen.max.y - reach.min.y + 0.5f)],
           end = rowStarts[row(seen.min.y - reach.max.y - 0.5f)];
    static const Material shining{.lit = 1};
    painter.Draw(std::span(quads).subspan(first, end - first), matrix, tint, lit ? &shining : nullptr);
}
