#pragma once

#include "engine/data/Enum.h"

// The languages that the game speaks; docs/texts.md says what a new one needs. Debugish shows the English texts, and no
// menu offers it.
ENUM(Language, English, Finnish, French, German, Portuguese, Spanish, Italian, Japanese, Korean, Debugish = -1)
