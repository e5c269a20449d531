#pragma once

#include <string>
#include <string_view>

#include "engine/data/Template.h"

class SpawnTeksti;

// A look of floating texts. They stand in assets/data/floating-texts.json.
struct SpawnTekstiAlias {
    std::string nimi;
    Template<SpawnTeksti> obj;
    float vakioKesto = 1.5f;  // seconds it is shown, before it fades

    FIELDS(nimi, obj, vakioKesto)

    // An unknown name is logged, and gives none.
    static const SpawnTekstiAlias* Hae(std::string_view nimi);
};
