#pragma once

#include <deque>
#include <functional>
#include <memory>
#include <vector>

#include "engine/render/Atlas.h"
#include "engine/render/Outline.h"

// Lays pictures side by side in the GPU's memory when they are first drawn. So it holds only what the player has seen,
// and what is seen together can be drawn together.
class Sheets {
public:
    // What is seen small comes from smaller copies of the pictures. A GPU mixes the two nearest; for who would rather
    // choose one himself, they lie apart.
    Sheets(std::function<Atlas::Page(int)> readPage, bool copiesApart);
    ~Sheets();

    static constexpr int size = 2048;  // of a sheet, in pixels both ways
    static constexpr int copies = 3;   // each half as wide and high as the one before

    struct Place {
        int sheet = -1;
        Box uv;
        Outline outline;
    };
    // Also of Quad::Plain. The place lasts as long as the sheets do.
    const Place& Find(int page);
    void Bind(int sheet, int copy) const;
    // Once a frame. A new sheet takes a moment, which is felt when a window opens that needs it. So the next one is
    // made while nothing new comes into view.
    void GetReady();

private:
    struct Sheet;

    Place Put(const Atlas::Page& picture);

    std::function<Atlas::Page(int)> readPage;
    const bool copiesApart;
    std::deque<Place> places;  // by page, from Quad::Plain on
    std::vector<std::unique_ptr<Sheet>> sheets;
    int quietFrames = 0;
};
