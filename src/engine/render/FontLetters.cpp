#include "engine/render/FontLetters.h"

#include <ft2build.h>

#include FT_FREETYPE_H

#include "engine/files/Files.h"

FontLetters::FontLetters(const std::string& folder) {
    FT_Library library = nullptr;
    if (FT_Init_FreeType(&library)) return;
    for (const std::string& name : Files::List(folder)) {
        FT_Face face = nullptr;
        if (FT_New_Face(library, (folder + "/" + name).c_str(), 0, &face)) continue;  // its licence
        FT_UInt picture = 0;
        for (FT_ULong letter = FT_Get_First_Char(face, &picture); picture != 0;
             letter = FT_Get_Next_Char(face, letter, &picture)) {
            if (letter >= drawn.size()) drawn.resize(letter + 1);
            drawn[letter] = true;
        }
        FT_Done_Face(face);
    }
    FT_Done_FreeType(library);
}
