#pragma once

#include <memory>
#include <string_view>

#include "engine/data/Fields.h"
#include "engine/numbers/Geometry.h"

// How a picture looks other than it was drawn. Pictures that share one change together.
struct Material {
    float sway = 0;     // how far it leans to either side in the wind, as a share of its height above the pivot
    float darken = 0;   // each from 0 (not at all) to 1
    float grey = 0;     // its colours fade
    float ice = 0;      // it freezes over
    float shimmer = 0;  // a gleam runs across it
    float glow = 0;     // it brightens what lies behind it, as light does
    float lit = 0;      // it shines by itself, whatever shade lies over the place
    float flash = 0;    // it turns into its flash colour
    Color flashColor{};
    Vector2 hole{};    // the width and height of an opening in it, in its own units
    Vector2 holeAt{};  // the middle of that opening, seen from the pivot
    // What is drawn in pure red and pure green takes these colours, light and shade included; greys and blues stay.
    Color red{1, 0, 0, 1}, green{0, 1, 0, 1};

    // One that nobody shares: a copy if others do, a plain one if there is none.
    static Material& Own(std::shared_ptr<Material>& material) {
        if (!material) {
            material = std::make_shared<Material>();
        } else if (material.use_count() > 1) {
            material = std::make_shared<Material>(*material);
        }
        return *material;
    }
    // Sets one of the plain numbers by its name; false if there is none of that name.
    bool Set(std::string_view name, float value);
    bool operator==(const Material&) const = default;

    FIELDS(sway, darken, grey, ice, shimmer, glow, lit, flash, flashColor, hole, holeAt, red, green)
};
