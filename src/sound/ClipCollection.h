#pragma once

#include <string>
#include <vector>

#include "engine/audio/AudioClip.h"
#include "engine/data/Asset.h"
#include "foundation/numbers/MinMaxValittava.h"

// A sound or piece of music, by the name that the game plays it by.
struct AClip {
    std::string nimi;
    Asset<AudioClip> clip;
    float defAanenvoimakkuus = 1;
    MinMaxValittava pitch = MinMaxValittava::MinMaxYksi();
    FIELDS(nimi, clip, defAanenvoimakkuus, pitch)
};

// A list of them: assets/data/audio holds the effects, the main music, and the pieces that take its place for a while.
struct ClipCollection {
    std::vector<AClip> kappaleet;
    FIELDS(kappaleet)
};
