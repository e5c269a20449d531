#include "engine/render/GlyphPages.h"

#define STBRP_STATIC
#define STB_RECT_PACK_IMPLEMENTATION
#include <stb/stb_rect_pack.h>

#include <deque>
#include <utility>

namespace GlyphPages {
namespace {

constexpr int gap = 1;  // empty pixels between letters, so that none shows a neighbour's edge
constexpr int mostPages = 8;

struct Page {
    std::vector<uint8_t> pixels = std::vector<uint8_t>(size_t(width) * height * 4);
    Rows changed;
    std::vector<stbrp_node> nodes = std::vector<stbrp_node>(width);
    stbrp_context room;

    Page() { stbrp_init_target(&room, width, height, nodes.data(), width); }
};

std::deque<Page> pages;
unsigned generation = 0;

}  // namespace

const uint8_t* Pixels(int page) {
    return pages.at(page - first).pixels.data();
}

Rows TakeChanges(int page) {
    return std::exchange(pages.at(page - first).changed, {});
}

Place Add(int glyphWidth, int glyphHeight, const uint8_t* coverage, int pitch) {
    stbrp_rect rect{0, glyphWidth + gap, glyphHeight + gap, 0, 0, 0};
    if (pages.empty()) pages.emplace_back();
    if (!stbrp_pack_rects(&pages.back().room, &rect, 1)) stbrp_pack_rects(&pages.emplace_back().room, &rect, 1);

    Page& page = pages.back();
    for (int y = 0; y < glyphHeight; ++y) {
        uint8_t* pixel = &page.pixels[(size_t(rect.y + y) * width + rect.x) * 4];
        for (int x = 0; x < glyphWidth; ++x)
            for (int part = 0; part < 4; ++part) *pixel++ = coverage[y * pitch + x];
    }
    if (page.changed.begin == page.changed.end) page.changed = {rect.y, rect.y};
    page.changed = {std::min(page.changed.begin, rect.y), std::max(page.changed.end, rect.y + rect.h)};

    Vector2 pageSize{width, height}, at{float(rect.x), float(rect.y)}, size{float(glyphWidth), float(glyphHeight)};
    return {first + int(pages.size()) - 1, {at / pageSize, (at + size) / pageSize}};
}

void Trim() {
    if (pages.size() <= mostPages) return;
    pages.clear();
    ++generation;
}

unsigned Generation() {
    return generation;
}

}  // namespace GlyphPages
