#include "office/contracts/ContractValintaUI.h"

#include "engine/data/Define.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "foundation/texts/FormatExtensions.h"
#include "foundation/texts/Localization.h"
#include "office/contracts/Contract.h"
#include "office/contracts/ContractsUI.h"
#include "ui/IkkunaLiike.h"
#include "ui/rewards/RewardImage.h"

DEFINE_COMPONENT(ContractValintaUI)

void ContractValintaUI::AvaaJaPaivita(std::shared_ptr<ArvottuContract> offer) {
    contract = std::move(offer);
    nimiteksti->SetText(contract->NimiLokalisoitu());
    aikateksti->SetText(FormatTime(contract->kesto));
    palkintoteksti->SetText(contract->palkinto.FullFormat());
    workerhintateksti->SetText(Localization::FromKey("start") + "  <sprite=2>" + Format(contract->workerhinta));
    xpMaarateksti->SetText("+" + Format(contract->XP()));
    SetRewardImageOrPrefab(*rewardImg, contract->palkinto);
    const ContractDifficultyData& difficulty = contract->DifficultyData();
    difficultyBanner->tint = difficulty.vari;
    difficultyteksti->SetText(difficulty.displaynimi);
    IkkunaLiike::Nayta(Object(), true);
}

void ContractValintaUI::Sulje() {
    IkkunaLiike::Nayta(Object(), false);
}

void ContractValintaUI::OnAloitaNappiPainettu() {
    Sulje();
    ContractsUI::Instance()->AloitaContract(contract);
}
