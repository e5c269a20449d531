#pragma once

#include <memory>

#include "engine/objects/Component.h"

class Contract;
class Countdown;
class Image;
class PriceButton;
class Text;
class ToimistoKerros;

// What a room is at, on top of the office's window: free, or at work until when and for what, with two ways to be done
// sooner; or ready to be paid for.
class HuoneenContractUI : public Component {
public:
    void Paivita(const ToimistoKerros& kerros);

private:
    void PaivitaKaynnissa(const std::shared_ptr<Contract>& work);
    void PaivitaSkip(const Contract& contract);

    void OnLunastaRewarditPainettu();
    void OnSkipAikaPainettu();
    void OnVideoSkipPainettu();

    Ref<GameObject> vapaaObjt, kaynnissaLunastettavissaObjt, kaynnissaObjt, rewardLunastettavissaObjt;
    Ref<Image> kaynnissaPalkintoImg, kaynnissaDifficultyBanner, kaynnissaProgress;
    Ref<Text> vapaateksti, kaynnissaPalkintomaara, kaynnissaContractNimi, kaynnissaDifficultyteksti;
    Ref<Countdown> kaynnissaAikateksti;
    Ref<PriceButton> skipNappi, skipvideoNappi;
    Ref<Text> contractSkipVideosLeft;
    FIELDS(vapaaObjt, vapaateksti, kaynnissaLunastettavissaObjt, kaynnissaObjt, rewardLunastettavissaObjt,
           kaynnissaPalkintoImg, kaynnissaDifficultyBanner, kaynnissaProgress, kaynnissaPalkintomaara,
           kaynnissaContractNimi, kaynnissaAikateksti, kaynnissaDifficultyteksti, skipNappi, skipvideoNappi,
           contractSkipVideosLeft)

    METHODS(OnLunastaRewarditPainettu, OnSkipAikaPainettu, OnVideoSkipPainettu)
    COMPONENT(HuoneenContractUI, Component)
};
