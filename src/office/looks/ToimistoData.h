#pragma once

#include <string>
#include <vector>

#include "core/Rarity.h"
#include "engine/data/Asset.h"
#include "engine/data/Enum.h"
#include "engine/data/Template.h"
#include "engine/numbers/Geometry.h"
#include "engine/render/Sprite.h"
#include "foundation/texts/LocalizedString.h"

ENUM(OfficeCustomizationCategory, Car = 1, Billboard, OfficeRoof, OfficeColor)

// The name by which saves know a category: "AUTO", "STAUL", "KATTO", "VARITYS".
std::string GetOldID(OfficeCustomizationCategory category);

// Something that the office can look like: a car before it, its notice board, its roof, or a colour of its walls.
struct ToimistoTuoteData {
    std::string ID;  // by which saves know it
    LocalizedString nimi, description;
    Asset<Sprite> kuva;
    Rarity rarity = Rarity::common;  // of the bux that pay for it
    double hinta = 0;
    bool avattuAlussa = false;  // the player has it from the start
    int prestige = 0;           // the planet, counted from 0, on which it can be bought first

    // What is placed at the office, made in the world's size; none for a colour. A car carries a ToimistoAutoObj and
    // stands on its wheels, a board stands on its feet, and a roof lies with the middle of its eaves on the walls.
    Template<GameObject> paaObjekti;
    Vector2 offset;

    Color vari;        // of the walls
    Color tekstiVari;  // of what is written on the board

    // How it drives in the car game, and what the player reads of that: up to five stars.
    float accerlation = 0, tahdet = 0;

    FIELDS(ID, nimi, description, kuva, rarity, hinta, avattuAlussa, prestige, paaObjekti, offset, vari, tekstiVari,
           accerlation, tahdet)
};

// All products of one kind, and how the camera looks at them for a preview.
struct ToimistoKategoria {
    OfficeCustomizationCategory category = OfficeCustomizationCategory::Car;
    LocalizedString nimi;
    Asset<Sprite> nappikuva;
    Vector2 previewCamPos;
    float previewCamSize = 5;  // half the height of what it sees
    std::vector<ToimistoTuoteData> tuotteet;
    FIELDS(category, nimi, nappikuva, previewCamPos, previewCamSize, tuotteet)
};

// Everything that the shop for looks sells for the office. A category's place in the list is its index, here, in saves
// and wherever else one is asked for.
struct ToimistoData {
    std::vector<ToimistoKategoria> kategoriat;
    FIELDS(kategoriat)

    static const ToimistoData& Get();

    // Null if the category has no such product.
    const ToimistoTuoteData* HaeTuoteDataByID(int kategoria, const std::string& ID) const;
    const ToimistoTuoteData* HaeTuoteDataByMolempienID(OfficeCustomizationCategory category,
                                                       const std::string& ID) const;
    // The first one if there is no such product, or category.
    int HaeTuotteenIndeksiByID(int kategoria, const std::string& ID) const;
    int HaeKategorianIndeksiByID(OfficeCustomizationCategory category) const;
};
