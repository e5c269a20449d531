#pragma once

#include "foundation/Unbuilt.h"

// Follows what the player does, for tasks, quests and races.
class TaskController {
public:
    static void Init(bool /*ekaPelikerta*/) { UNBUILT; }
    static void SaveData() { UNBUILT; }
};
