#include "PagePacker.h"

#define STB_RECT_PACK_IMPLEMENTATION
#include <stb/stb_rect_pack.h>

#include <algorithm>
#include <cmath>
#include <cstring>

namespace {

constexpr int largest = 2048;
// Seen from afar, pages are drawn at a half and a quarter of their size: pixels that end up in one there shouldn't
// belong to two pictures, and a page should be made of whole ones.
constexpr int margin = 4, block = 4;

int WholeBlocks(int length) {
    return (length + block - 1) / block * block;
}

// Places as many of the rects as it can on one page, and cuts the page to what they take: unused pixels would cost
// memory and time when the game starts.
Page Arrange(std::vector<stbrp_rect>& rects) {
    double area = 0;
    int width = 0;
    for (auto& rect : rects) area += double(rect.w) * rect.h, width = std::max(width, rect.w);
    width = WholeBlocks(std::clamp(int(std::sqrt(area) * 1.02), width, largest));

    stbrp_context context;
    std::vector<stbrp_node> nodes(width);
    stbrp_init_target(&context, width, largest, nodes.data(), width);
    stbrp_pack_rects(&context, rects.data(), int(rects.size()));
    int height = 0;
    for (auto& rect : rects)
        if (rect.was_packed) height = std::max(height, rect.y + rect.h);
    height = WholeBlocks(height);
    return {width, height, std::vector<uint8_t>(size_t(width) * height * 4)};
}

void Copy(const Picture& picture, Page& page, int atX, int atY) {
    size_t bytes = size_t(picture.width) * 4;
    for (int y = -margin; y < picture.height + margin; ++y) {
        const uint8_t* from = &picture.pixels[size_t(std::clamp(y, 0, picture.height - 1)) * bytes];
        uint8_t* to = &page.pixels[(size_t(atY + y) * page.width + atX) * 4];
        std::memcpy(to, from, bytes);
        for (int i = 0; i < margin; ++i) {
            std::memcpy(to - (i + 1) * 4, from, 4);
            std::memcpy(to + bytes + i * 4, from + bytes - 4, 4);
        }
    }
}

}  // namespace

std::vector<Page> Pack(const std::vector<const Picture*>& pictures, std::vector<Place>& places) {
    places.assign(pictures.size(), {});
    std::vector<stbrp_rect> rects;
    for (int i = 0; i < int(pictures.size()); ++i)
        rects.push_back({i, pictures[i]->width + 2 * margin, pictures[i]->height + 2 * margin, 0, 0, 0});

    std::vector<Page> pages;
    while (!rects.empty()) {
        Page page = Arrange(rects);
        std::vector<stbrp_rect> left;
        for (auto& rect : rects) {
            if (!rect.was_packed) {
                left.push_back(rect);
                continue;
            }
            places[rect.id] = {int(pages.size()), rect.x + margin, rect.y + margin};
            Copy(*pictures[rect.id], page, rect.x + margin, rect.y + margin);
        }
        pages.push_back(std::move(page));
        rects = std::move(left);
    }
    return pages;
}
