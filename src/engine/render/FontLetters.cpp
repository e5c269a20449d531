#include "engine/render/FontLetters.h"

#include <ft2build.h>

#include FT_FREETYPE_H

#include <algorithm>

#include "engine/files/Files.h"

FontLetters::FontLetters(const std::string& folder) {
    FT_Library library = nullptr;
    if (FT_Init_FreeType(&library)) return;
    std::vector<std::string> names = Files::List(folder);
    std::ranges::reverse(names);  // as in Font, the first face that has a letter draws it
    for (const std::string& name : names) {
        FT_Face face = nullptr;
        if (FT_New_Face(library, (folder + "/" + name).c_str(), 0, &face)) continue;  // its licence
        FT_UInt picture = 0;
        for (FT_ULong letter = FT_Get_First_Char(face, &picture); picture != 0;
             letter = FT_Get_Next_Char(face, letter, &picture)) {
            if (letter >= drawn.size()) drawn.resize(letter + 1);
            drawn[letter] = FT_Load_Glyph(face, picture, FT_LOAD_NO_SCALE) == 0 && face->glyph->outline.n_points > 0;
        }
        FT_Done_Face(face);
    }
    FT_Done_FreeType(library);
}
