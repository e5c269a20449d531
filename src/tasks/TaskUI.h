#pragma once

#include <vector>

#include "core/InitPCComponent.h"
#include "engine/data/Asset.h"
#include "engine/render/Sprite.h"

class Image;
class RewardHolderUI;
class SuoritettavaTask;
class Text;

// The window of the player's main task: what to do, how far he is, and what he gets for it. The button that opens it
// is there as long as he has one, and shines when the reward can be claimed.
class TaskUI : public InitPCComponent {
public:
    void Init() override;

    void OnUIAvattu(bool open);
    void OnClaimPainettu();

private:
    void Refresh();
    void Shine();
    void OnPisteLisatty(SuoritettavaTask& task);
    void PaivitaPisteet(const SuoritettavaTask& task);

    Ref<Text> titleTeksti, descriptionTeksti, pisteetJaTarget;
    Ref<Image> taskKuva, progressSisus;
    Ref<GameObject> claimPalkintoJutut;
    std::vector<Ref<RewardHolderUI>> taskRewardUI;
    Ref<GameObject> avausNappi, completedUI;  // the button, and what makes it shine
    Asset<Sprite> valmisKuva;                 // for whoever has done them all
    FIELDS(titleTeksti, descriptionTeksti, pisteetJaTarget, taskKuva, progressSisus, claimPalkintoJutut, taskRewardUI,
           avausNappi, completedUI, valmisKuva)
    METHODS(OnUIAvattu, OnClaimPainettu)
    COMPONENT(TaskUI, InitPCComponent)
};
