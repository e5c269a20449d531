#pragma once

#include <array>
#include <cstdint>
#include <string>
#include <vector>

// How a drawing is to be packed: what its folder says, changed by the data- attributes of its root element.
struct Settings {
    float scale = 1;  // pixels an SVG unit
    float unit = 1;   // an SVG unit in the units that the game measures it in
    std::array<float, 2> pivot{0.5f, 0.5f};
    std::array<float, 4> border{};  // left, bottom, right, top, in SVG units
    std::string text;               // the number and the sign that show it in a text, with a tab between
};

// A drawing as pixels: four bytes each, red, green, blue and alpha, colours multiplied by alpha, the top row first.
struct Picture {
    int width = 0, height = 0;          // what is left of it after its empty edges were cut off
    int left = 0, top = 0;              // how much was cut there
    int fullWidth = 0, fullHeight = 0;  // before the cut
    float svgWidth = 0, svgHeight = 0;
    std::vector<uint8_t> pixels;
};

// Both throw std::runtime_error with what is wrong with the drawing.
Settings ReadSettings(const std::string& name, const std::string& svg);
Picture Draw(const std::string& svg, float scale);
