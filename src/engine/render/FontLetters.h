#pragma once

#include <string>
#include <vector>

// Which letters can be seen in a font: some faces have empty pictures, of thousands. Any thread may ask, and so may a
// program that draws nothing.
class FontLetters {
public:
    // A folder of faces, as Font reads it. Without any, every letter counts as drawn.
    explicit FontLetters(const std::string& folder);

    bool Has(char32_t letter) const { return drawn.empty() || (letter < drawn.size() && drawn[letter]); }

private:
    std::vector<bool> drawn;  // by the letters' numbers
};
