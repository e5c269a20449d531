#pragma once

#include "engine/numbers/Geometry.h"
#include "engine/objects/Component.h"

class Button;
class Image;
class Text;
struct OreData;

// One page of the ore book: an ore, an artifact or a special ore, with how many the player has mined. What he hasn't
// found yet is only a shadow. A new ore pays some diamonds, once.
class OreBookUIObj : public Component {
public:
    static constexpr Color UNKNOWN{0.22f, 0.28f, 0.42f, 1};

    void Init(const OreData& newOre);
    void Paivita();
    bool IsRewardClaimable() const;

private:
    // The first one that isn't unlocked yet: its level is told.
    bool OnkoSeuravaaAvattava() const;
    void OnClaimRewardPainettu();

    Ref<Image> oreKuva;
    Ref<Text> maaraTeksti, nimi, palkintomaarateksti, avataanLvlTeksti;
    Ref<GameObject> palkintoSaatavillaJutut;
    Ref<Button> button;
    FIELDS(oreKuva, maaraTeksti, nimi, palkintomaarateksti, avataanLvlTeksti, palkintoSaatavillaJutut, button)

    const OreData* ore = nullptr;  // of the mine's data
    COMPONENT(OreBookUIObj, Component)
};
