#pragma once

#include "engine/data/Asset.h"
#include "engine/data/Enum.h"
#include "engine/render/Sprite.h"

// Who runs the company beside the player, and tells him what to do next.
ENUM(BoardMemberType, assistant, accountant, engineer, lawyer, investor, eventHost)

// What one of them looks like.
struct BoardMemberData {
    BoardMemberType type = BoardMemberType::assistant;
    Asset<Sprite> taskIcon;

    FIELDS(type, taskIcon)
};
