#pragma once

#include "core/Paikkatilat.h"

namespace LayerLaajennukset {

// The order in which things of the world are drawn: what stands lower is in front.
inline int GlobalLayer(float y, Paikkatilat paikka = Paikkatilat::Tehdas) {
    return static_cast<int>(paikka == Paikkatilat::Kartta ? 200 - y : (-90 - y) * 50);
}

}  // namespace LayerLaajennukset
