#include "engine/render/GlyphPages.h"

// Stand-ins until letters are drawn.
__attribute__((weak)) const uint8_t* GlyphPages::Pixels(int) {
    return nullptr;
}
__attribute__((weak)) GlyphPages::Rows GlyphPages::TakeChanges(int) {
    return {};
}
