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
    // Pictures that are seen small come from smaller copies of them: from the two nearest, or only from one, which
    // looks nearly the same and takes the processor far less time.
    Sheets(std::function<Atlas::Page(int)> readPage, bool mixesCopies);
    ~Sheets();

    static constexpr int size = 2048;  // of a sheet, in pixels both ways

    struct Place {
        int sheet = -1;
        Box uv;
        Outline outline;
    };
    // Also of Quad::Plain. The place lasts as long as the sheets do.
    const Place& Find(int page);
    unsigned Texture(int sheet) const;
    // Once a frame. A new sheet takes a moment, which is felt when a window opens that needs it. So the next one is
    // made while nothing new comes into view.
    void GetReady();

private:
    struct Sheet;

    Place Put(const Atlas::Page& picture);

    std::function<Atlas::Page(int)> readPage;
    int filter;
    std::deque<Place> places;  // by page, from Quad::Plain on
    std::vector<std::unique_ptr<Sheet>> sheets;
    int quietFrames = 0;
};
