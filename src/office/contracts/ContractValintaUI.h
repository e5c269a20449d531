#pragma once

#include <memory>

#include "engine/objects/Component.h"

class ArvottuContract;
class Image;
class Text;

// The panel that shows a contract in detail before the player lets a room begin with it.
class ContractValintaUI : public Component {
public:
    void AvaaJaPaivita(std::shared_ptr<ArvottuContract> offer);
    void Sulje();

private:
    void OnAloitaNappiPainettu();

    Ref<Text> nimiteksti, aikateksti, palkintoteksti, workerhintateksti, difficultyteksti, xpMaarateksti;
    Ref<Image> rewardImg, difficultyBanner;
    FIELDS(nimiteksti, aikateksti, palkintoteksti, workerhintateksti, difficultyteksti, xpMaarateksti, rewardImg,
           difficultyBanner)

    std::shared_ptr<ArvottuContract> contract;
    METHODS(Sulje, OnAloitaNappiPainettu)
    COMPONENT(ContractValintaUI, Component)
};
