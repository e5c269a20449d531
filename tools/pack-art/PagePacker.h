#pragma once

#include <cstdint>
#include <vector>

#include "Drawing.h"

// Where a picture's first pixel lies.
struct Place {
    int page = 0, x = 0, y = 0;
};

struct Page {
    int width = 0, height = 0;
    std::vector<uint8_t> pixels;
};

// Lays pictures side by side onto as few pages as they need, each with its edge pixels repeated around it, so that its
// neighbours never shine through.
std::vector<Page> Pack(const std::vector<const Picture*>& pictures, std::vector<Place>& places);
