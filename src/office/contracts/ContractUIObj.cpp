#include "office/contracts/ContractUIObj.h"

#include "core/DataControl.h"
#include "core/RarityAliakset.h"
#include "core/inventory/RewardAlias.h"
#include "engine/data/Define.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "foundation/texts/FormatExtensions.h"
#include "office/contracts/Contract.h"
#include "office/contracts/ContractsUI.h"
#include "progression/cards/CardsData.h"
#include "ui/PriceButton.h"

DEFINE_COMPONENT(ContractUIObj)

void ContractUIObj::Init(std::shared_ptr<ArvottuContract> offer) {
    arvotunData = std::move(offer);
    const RewardHolder& reward = arvotunData->palkinto;
    const bool isRecruiting = arvotunData->IsRecruiting();
    palkintoteksti->SetText(isRecruiting ? "+" + Format(reward.GetAmount()) : reward.FullFormat());
    if (const std::optional<RewardAlias> alias = reward.GetRewardAlias()) palkintokuva->SetSprite(alias->paakuva);
    aikateksti->SetText(FormatTime(arvotunData->kesto));
    if (!isRecruiting) InitContract();
}

void ContractUIObj::InitContract() {
    workervaatimusteksti->SetText("<sprite=2>" + Format(arvotunData->workerhinta));
    const ContractDifficultyData& difficulty = arvotunData->DifficultyData();
    difficultyBanner->tint = difficulty.vari;
    difficultyteksti->SetText(difficulty.displaynimi);

    const RewardHolder& reward = arvotunData->palkinto;
    const Card* card =
        reward.tyyppi == RewardType::kortti ? DataControl::CardsData().GetCardByID(reward.alatyyppi) : nullptr;
    korttiRarityteksti->Object().SetActive(card != nullptr);
    if (!card) return;
    const RarityAlias& rarity = card->data.RarityAlias();
    korttiRarityteksti->SetText(rarity.displayNimi);
    korttiRarityteksti->SetColor(rarity.vari2Teksti);
}

void ContractUIObj::Paivita(bool onkoHuoneVapaa) {
    const bool isTaken = arvotunData->kaynnistetty;
    kaynnistettyObj->SetActive(isTaken);
    hintaObj->SetActive(!isTaken);
    input->SetInteractable(!isTaken);
    eiVaraaObjt->SetActive(isTaken || !onkoHuoneVapaa);
    if (!workervaatimusteksti) return;
    const bool canAfford = arvotunData->CanAfford();
    workervaatimusteksti->SetColor(canAfford ? Color() : PriceButton::TOO_DEAR);
    hintaObj->Get<Image>()->SetSprite(Sprite::Find(canAfford ? "ui/button-green" : "ui/button-green-poor"));
}

void ContractUIObj::OnContractPainettu() {
    ContractsUI::Instance()->OnContractPainettu(arvotunData);
}
