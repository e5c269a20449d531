#pragma once

#include <functional>
#include <memory>
#include <vector>

#include "engine/render/Atlas.h"

// Lays pictures side by side in the GPU's memory when they are first drawn. So it holds only what the player has seen,
// and what is seen together can be drawn together.
class Sheets {
public:
    explicit Sheets(std::function<Atlas::Page(int)> readPage);
    ~Sheets();

    struct Place {
        int sheet = -1;
        Box uv;
    };
    const Place& Find(int page);
    unsigned Texture(int sheet) const;
    // Once a frame. A new sheet takes a moment, which is felt when a window opens that needs it. So the next one is
    // made while nothing new comes into view.
    void GetReady();

private:
    struct Sheet;

    Place Put(Atlas::Page page);

    std::function<Atlas::Page(int)> readPage;
    std::vector<Place> places;  // by page
    std::vector<std::unique_ptr<Sheet>> sheets;
    int quietFrames = 0;
};
