#pragma once

#include "engine/data/Asset.h"
#include "engine/render/Sprite.h"
#include "foundation/LocalizedString.h"
#include "foundation/Unbuilt.h"
#include "progression/ChestType.h"

// How chests of one kind look.
struct ChestAlias {
    LocalizedString nimi;
    Asset<Sprite> uiKuva;
};

// The looks and contents of all chests.
struct ChestsData {
    static const ChestAlias* GetChestByType(ChestType /*type*/) {
        UNBUILT;
        static const ChestAlias anyChest{{"chest"}, Sprite::Find("icons/chest")};
        return &anyChest;
    }
};
