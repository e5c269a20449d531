#pragma once

#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

#include "engine/render/Sprite.h"

// Every picture there is, by name. The build packs the drawings below assets/art onto pages, one set of pages for each
// top folder; what lies on one page is drawn in one call. Sprites stay where they are for as long as the program runs.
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

// Reads one page, which takes a few milliseconds; call it when the page is first drawn. One that can't be read comes as
// checks.
Page ReadPage(int page);
// Starts to read a page in the background, so that it is at hand when it is first drawn.
void PreparePage(int page);

}  // namespace Atlas
