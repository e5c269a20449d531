#include "engine/render/GlyphPages.h"

#define STB_RECT_PACK_IMPLEMENTATION
#include <stb/stb_rect_pack.h>
#undef STB_RECT_PACK_IMPLEMENTATION

#include <deque>
#include <utility>

namespace GlyphPages {
namespace {

constexpr int gap = 1;  // empty pixels around a letter, so that it never shows a neighbour's edge
constexpr size_t mostPages = 8;

struct Page {
    // Left as they come: pixels that no letter was put on are never seen, and touching them would take time.
    std::unique_ptr<uint8_t[]> pixels = std::make_unique_for_overwrite<uint8_t[]>(size_t(width) * height * 4);
    Rows changed, written;
    std::vector<stbrp_node> nodes = std::vector<stbrp_node>(width);
    stbrp_context room;

    Page() { Empty(); }
    void Empty() {
        written = {};
        stbrp_init_target(&room, width, height, nodes.data(), width);
    }
};

std::deque<Page> pages;
size_t filling = 0;  // the page that new letters go to
unsigned generation = 0;

void Include(Rows& rows, int begin, int end) {
    rows = rows.begin == rows.end ? Rows{begin, end} : Rows{std::min(rows.begin, begin), std::max(rows.end, end)};
}

}  // namespace

const uint8_t* Pixels(int page) {
    return pages.at(page - first).pixels.get();
}

Rows TakeChanges(int page) {
    return std::exchange(pages.at(page - first).changed, {});
}

Rows Written(int page) {
    return pages.at(page - first).written;
}

Place Add(int glyphWidth, int glyphHeight, const uint8_t* coverage, int pitch) {
    stbrp_rect rect{0, glyphWidth + 2 * gap, glyphHeight + 2 * gap, 0, 0, 0};
    if (pages.empty()) pages.emplace_back();
    if (!stbrp_pack_rects(&pages[filling].room, &rect, 1)) {
        if (++filling == pages.size()) pages.emplace_back();
        stbrp_pack_rects(&pages[filling].room, &rect, 1);
    }

    Page& page = pages[filling];
    for (int y = -gap; y < glyphHeight + gap; ++y) {
        uint8_t* pixel = &page.pixels[(size_t(rect.y + gap + y) * width + rect.x) * 4];
        for (int x = -gap; x < glyphWidth + gap; ++x) {
            bool inside = x >= 0 && x < glyphWidth && y >= 0 && y < glyphHeight;
            for (int part = 0; part < 4; ++part) *pixel++ = inside ? coverage[y * pitch + x] : 0;
        }
    }
    Include(page.changed, rect.y, rect.y + rect.h);
    Include(page.written, rect.y, rect.y + rect.h);

    Vector2 pageSize{width, height}, at{float(rect.x + gap), float(rect.y + gap)};
    return {first + int(filling), {at / pageSize, (at + Vector2{float(glyphWidth), float(glyphHeight)}) / pageSize}};
}

void Trim() {
    if (filling < mostPages) return;
    for (Page& page : pages) page.Empty();
    filling = 0;
    ++generation;
}

unsigned Generation() {
    return generation;
}

}  // namespace GlyphPages
