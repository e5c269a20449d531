#pragma once

#include <optional>
#include <string>
#include <vector>

#include "engine/data/Asset.h"
#include "engine/numbers/BigDouble.h"
#include "engine/objects/Component.h"
#include "engine/objects/PerRun.h"
#include "engine/render/Sprite.h"

// Where the player moves, and what only the scene that he leaves can tell.
struct PrestigeData {
    bool onkoGalaksiSiirtyma = false;
    int kohdeGalaksi = -1;  // only for a change of galaxy
    int kohdePrestige = 0;
    BigDouble brainsGained;  // by leaving the galaxy
    std::string planeettaNimi;
    Asset<Sprite> planeettaSprite;
    std::vector<std::string> poistettavatKaivosUpgradeIDt;
};

// The scene between two planets. While the player sees where he is going, it rewrites the save for the new planet, all
// in one pass: whenever the app ends, he finds either the old planet as it was or the new one. The game then starts
// from that save, and finds in it that he has just arrived: see PeliControlArrival.cpp.
class PrestigeResetHandler : public Component {
public:
    // What the game's scene leaves behind for this one.
    static inline PerRun<std::optional<PrestigeData>> change;

    static void ResetGame(const PrestigeData& change);

    void OnStart() override;

private:
    COMPONENT(PrestigeResetHandler, Component)
};
