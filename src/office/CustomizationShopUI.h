#pragma once

#include "engine/data/Enum.h"
#include "foundation/Unbuilt.h"

ENUM(OfficeCustomizationCategory, Car = 1, Billboard, OfficeRoof, OfficeColor)

// Where the player buys new looks for his office, his cars and his miners.
class CustomizationShopUI {
public:
    static void OpenOfficeCustomizationCategoryIfLocked(OfficeCustomizationCategory /*category*/) { UNBUILT; }
};
