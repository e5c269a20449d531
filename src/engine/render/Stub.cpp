#include "engine/render/Atlas.h"
#include "engine/render/GlyphPages.h"

// Stand-ins until the atlas lands.
__attribute__((weak)) Atlas::Page Atlas::ReadPage(int) {
    return {};
}
__attribute__((weak)) const uint8_t* GlyphPages::Pixels(int) {
    return nullptr;
}
__attribute__((weak)) GlyphPages::Rows GlyphPages::TakeChanges(int) {
    return {};
}
