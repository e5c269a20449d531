#pragma once

#include <string>

#include "engine/numbers/Geometry.h"
#include "foundation/texts/ToText.h"

// Paints texts: `"200 hp" % Colorize::Red` is the text with the tags that a label or the log shows in red.
class Colorize {
public:
    explicit Colorize(Color color);
    // A colour's name, or its digits behind a "#".
    explicit Colorize(const std::string& hexColor) : prefix("<color=" + hexColor + ">") {}

    template <class T>
    friend std::string operator%(const T& value, const Colorize& color) {
        return color.prefix + ToText(value) + "</color>";
    }

    static const Colorize Orange, Red, Yellow, Green, Blue, Cyan, Magenta;

private:
    std::string prefix;
};
