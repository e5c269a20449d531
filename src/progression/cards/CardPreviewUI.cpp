#include "progression/cards/CardPreviewUI.h"

#include <algorithm>

#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "core/RarityAliakset.h"
#include "core/WindowType.h"
#include "core/inventory/Inventory.h"
#include "engine/app/Log.h"
#include "engine/data/Define.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "foundation/numbers/Numbers.h"
#include "foundation/texts/FormatExtensions.h"
#include "foundation/texts/Texts.h"
#include "progression/UnlockPoints.h"
#include "progression/cards/CardHelpers.h"
#include "progression/cards/CardLevelContainer.h"
#include "progression/cards/CardLevelUpUI.h"
#include "progression/cards/CardShortage.h"
#include "progression/cards/CardSimpleUIObj.h"
#include "progression/cards/CardsData.h"
#include "shop/OstotUI.h"
#include "tasks/tutorial/TutorialControl.h"
#include "tasks/tutorial/TutorialUI.h"
#include "ui/ModalWindow.h"
#include "ui/PriceButton.h"
#include "ui/UIControl.h"

DEFINE_COMPONENT(CardPreviewUI)

namespace {

constexpr Color MISSING{1, 0.61f, 0.54f, 1};

}  // namespace

void CardPreviewUI::Open(const Card& card, bool infoMode) {
    UIControl::Instance()->OpenCustomWindowBySetup(Template<CardPreviewUI>("windows/CardPreview"),
                                                   CardPreviewSetup{&card, infoMode});
}

void CardPreviewUI::ApplySetup(const CardPreviewSetup& setup) {
    card = setup.card;
    infoMode = setup.infoMode;
    isAboveChest = DataControl::PC().IsLootboxUIActive();
    Get<Canvas>()->SetOverrideSorting(isAboveChest);
    tile->InitCard(*card);
    const CardData& data = card->data;
    const RarityAlias& rarity = data.RarityAlias();
    tarkastelunimi->SetText(data.name.Value());
    tarkasteluRarityteksti->SetText(rarity.displayNimi.Value());
    tarkasteluRarityteksti->SetColor(rarity.vari2Teksti);
    tarkasteluDescriptionLyhenne->SetText(data.shortDescription.Value());
    tarkasteluLvlProsenttiSisus->tint = rarity.vari;

    Inventory& inventory = DataControl::Inventory();
    inventory.OnCardsChanged.Add(this, [this] { isUpToDate = false; });
    inventory.OnElixirChange.Add(this, [this] { isUpToDate = false; });
    inventory.OnCardLevelUp.Add(this, [this](int) { isUpToDate = false; });
    Refresh();
    PointAtLevelUp();
}

void CardPreviewUI::OnLateUpdate() {
    if (!isUpToDate) Refresh();
}

// -- what it tells --

void CardPreviewUI::Refresh() {
    isUpToDate = true;
    const bool isOwned = card->IsOwned(), isLocked = !card->IsUnlocked();
    tarkasteluLevel->SetText(isOwned    ? NumberedText("level", card->Level())
                             : isLocked ? "<sprite=10> " + card->GetUnlockText()
                                        : "?");
    tarkasteluDescription->SetText(isLocked ? card->data.lockedText.Value() : card->data.Description());
    ShowEffect();
    omakorttiJutut->SetActive(isOwned);
    if (isOwned) ShowNextLevel();
    findableInfo->SetActive(!isOwned && !isLocked);
    visitShopNappi->SetActive(!infoMode && !isOwned && !isLocked && DataControl::UnlockPoints().shop.IsUnlocked());

    // Until the shop is open, nothing is for sale.
    const bool canLevelUp = card->CanLevelUp();
    const bool canBuy = card->HasNextLevel() && DataControl::UnlockPoints().shop.IsUnlocked();
    levelUpButton->SetActive(!infoMode && isOwned && canLevelUp);
    levelUpNotAvailableButton->Object().SetActive(!infoMode && isOwned && !canLevelUp && canBuy);
    if (canBuy) levelUpNotAvailableButton->AskDiamonds(CardShortage(*card).diamonds);
}

void CardPreviewUI::ShowEffect() {
    const bool isOwned = card->IsOwned(), hasNext = isOwned && card->HasNextLevel();
    previewBenefit->SetText(card->EffectText(isOwned ? card->Level() : 1));
    previewBenefitNexLevel->SetText(hasNext ? card->EffectText(card->Level() + 1) : "");
    nextLevelArrow->SetActive(hasNext);
    previewBenefitNexLevel->Object().SetActive(hasNext);
}

void CardPreviewUI::ShowNextLevel() {
    const CardLevelContainer progress(*card);
    const bool lacksCopies = progress.HasNextLevel() && !progress.CanLevelUp();
    tarkasteluMaara->SetText("<sprite=6>" + progress.ProgressStr());
    tarkasteluMaara->SetColor(lacksCopies ? MISSING : Color());
    tarkasteluLvlProsenttiSisus->SetFill(Clamp01(progress.ProgressPercentage()));

    const int price = card->HasNextLevel() ? card->ElixirCost() : 0;
    cardUpgradeElixirCost->Object().SetActive(price > 0);
    cardUpgradeElixirCost->SetText(CardHelpers::ElixirSprite() + MuotoileLuku(price));
    cardUpgradeElixirCost->SetColor(DataControl::Inventory().Elixir() >= price ? Color() : MISSING);
}

// The first card that a player raises.
void CardPreviewUI::PointAtLevelUp() {
    if (TutorialControl::Suoritettava() != TutorialStep::raiseCard || !levelUpButton->Active()) return;
    TutorialControl::SuoritaNykyinenKohtaJosOllaanSiina(TutorialStep::raiseCard);
    TutorialUI::Instance()->SpawnSormi(levelUpButton);
    hasFinger = true;
}

// -- what he can do --

Routine<> CardPreviewUI::OnLevelUpClicked() {
    if (!card->IsOwned()) {
        Log::Error("Should not ever get here! Can't level up cards that player do not own");
        co_return;
    }
    if (!card->HasNextLevel()) co_return;
    if (!card->CanLevelUp()) {
        const int level = card->Level();
        const std::string question = CardShortage(*card).Question();
        const MWResult answer = co_await ModalWindow::AskYesNo(question);
        if (answer != MWResult::yes || card->Level() != level) co_return;
        // He pays for what he lacks by now: something may have come in meanwhile.
        if (!CardShortage(*card).Buy(*card)) co_return;
    }
    LevelUp();
}

void CardPreviewUI::LevelUp() {
    const int startLevel = card->Level();
    DataControl::Inventory().LevelUpCard(card->ID);
    CardLevelUpUI::Instance()->StartAnimations(*card, startLevel);
    if (std::exchange(hasFinger, false)) TutorialUI::Instance()->PoistaSormet();
}

void CardPreviewUI::OnVisitShopPainettu() {
    if (UIControl::Instance()->NaytaIkkuna(WindowType::shop)) OstotUI::Instance()->AsetaContentChestskohtaan(0);
}

void CardPreviewUI::OnBackButtonPressed() {
    if (!CardLevelUpUI::Instance()->Object().Active()) RemoveWindow();
}
