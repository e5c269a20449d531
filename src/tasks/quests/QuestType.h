#pragma once

#include "engine/data/Enum.h"

// How long a quest is there for: until tomorrow, until next week, or until the event ends.
ENUM(QuestType, daily, weekly, eventQuest)
