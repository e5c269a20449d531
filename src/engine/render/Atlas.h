#pragma once

#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

#include "engine/render/Sprite.h"

// Every picture there is, by name. The build turns the drawings below assets/art into them. Sprites stay where they are
// for as long as the program runs.
namespace Atlas {

// Pixels of four bytes, red, green, blue and alpha, the colours already multiplied by alpha; the top row first.
struct Page {
    int width = 0, height = 0;
    std::vector<uint8_t> pixels;
};

// Adds the pictures packed into `folder`. One whose name is taken replaces the old one for those who ask from then on.
// Says no, and logs why, if there is nothing to read.
bool Join(const std::string& folder);

// None if there is no picture of that name.
const Sprite* Find(std::string_view name);
// All pictures below a folder, in the order a person would count them: "walk-2" before "walk-10".
std::vector<const Sprite*> Folder(std::string_view folder);
// The picture a text shows for `<sprite=number>`, or for a sign that stands for a picture. None if there isn't one.
const Sprite* InText(int number);
const Sprite* InText(char32_t sign);

// Magenta and dark checks: what is seen where a picture is missing or broken.
const Sprite& Placeholder();

// Reads the pixels of one picture, which takes a moment; the painter calls it when the picture is first drawn. One that
// can't be read comes as checks.
Page ReadPage(int page);

}  // namespace Atlas
