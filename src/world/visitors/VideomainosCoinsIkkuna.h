#pragma once

#include "core/inventory/RewardHolder.h"
#include "engine/data/Template.h"
#include "ui/CustomWindow.h"

class BriefcaseAdReward;
class Image;
class PowerupUIObj;
class Text;

struct VideomainosCoinsSetup {
    const BriefcaseAdReward* rewardType = nullptr;
    bool isFreeReward = false;
};

// What is in the briefcase, and the man it belongs to. He gives it away for an advertisement, or now and then just so.
class VideomainosCoinsIkkuna : public CustomWindow {
public:
    void ApplySetup(const VideomainosCoinsSetup& setup);

    void OnKatsoPainettu();
    void OnBackButtonPressed() override;

private:
    void OnRemoved() override;
    void ShowReward();
    void ShowPowerups();
    void AnnaPalkintoJaPoista();
    void Pay() const;

    Ref<Text> paateksti, nimiteksti, puheteksti;
    Ref<Image> palkintokuva;
    Ref<GameObject> ilmainenObjt, videollinenObjt;  // the one button or the other
    Ref<GameObject> ruksiObj;
    Template<PowerupUIObj> powerupObj{"hud/Powerup"};
    Ref<GameObject> poweruptimersObjt;  // where they stand
    FIELDS(paateksti, nimiteksti, puheteksti, palkintokuva, ilmainenObjt, videollinenObjt, ruksiObj, powerupObj,
           poweruptimersObjt)

    RewardHolder reward;
    bool isFree = false;
    METHODS(OnKatsoPainettu)
    COMPONENT(VideomainosCoinsIkkuna, CustomWindow)
};
