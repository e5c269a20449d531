#pragma once

#include <memory>

#include "engine/objects/Component.h"

class ArvottuContract;
class Button;
class Image;
class Text;

// A row of the office's window: something that a room could begin with. It tells what that brings, how long it takes,
// and how many people.
class ContractUIObj : public Component {
public:
    void Init(std::shared_ptr<ArvottuContract> offer);
    const ArvottuContract& ArvotunData() const { return *arvotunData; }
    // Whether the player could take it now: it depends on the room that he looks at, too.
    void Paivita(bool onkoHuoneVapaa);

private:
    void OnContractPainettu();
    void InitContract();

    Ref<Text> palkintoteksti, aikateksti;
    Ref<Image> palkintokuva;
    Ref<Button> input;
    Ref<GameObject> hintaObj, kaynnistettyObj;  // one in the place of the other
    Ref<GameObject> eiVaraaObjt;                // dims it
    // Of contracts only.
    Ref<Text> workervaatimusteksti, difficultyteksti, korttiRarityteksti;
    Ref<Image> difficultyBanner;
    FIELDS(palkintoteksti, aikateksti, palkintokuva, input, hintaObj, kaynnistettyObj, eiVaraaObjt,
           workervaatimusteksti, difficultyteksti, korttiRarityteksti, difficultyBanner)

    std::shared_ptr<ArvottuContract> arvotunData;
    METHODS(OnContractPainettu)
    COMPONENT(ContractUIObj, Component)
};
