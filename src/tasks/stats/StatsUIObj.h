#pragma once

#include "engine/objects/Component.h"

class Image;
class PriceButton;
class TahtiUI;
class Text;
struct StatData;

// One statistic: how far the player has come, and the stars that he has got for it.
class StatsUIObj : public Component {
public:
    void Init(const StatData& stat);
    void Refresh();
    bool IsClaimable() const;

private:
    void OnClaimPainettu();

    Ref<Text> nimiteksti, statsArvoteksti, achievementScoreteksti, rewardTeksti;
    Ref<Image> kuva, palkkiSisus;
    Ref<GameObject> palkkiObjt;
    Ref<TahtiUI> tahdet;
    Ref<PriceButton> claimPalkinto;
    FIELDS(nimiteksti, statsArvoteksti, achievementScoreteksti, rewardTeksti, kuva, palkkiSisus, palkkiObjt, tahdet,
           claimPalkinto)

    const StatData* data = nullptr;  // of the balance data
    COMPONENT(StatsUIObj, Component)
};
