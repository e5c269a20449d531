#pragma once

#include "engine/routines/Routine.h"
#include "ui/CustomWindow.h"

class CardSimpleUIObj;
class Image;
class PriceButton;
class Text;
struct Card;

// Which card the player looks at, and whether he may only look.
struct CardPreviewSetup {
    const Card* card = nullptr;
    bool infoMode = true;
};

// Tells all there is to know of a card, wherever one is shown: what it does, now and on the next level, and what that
// takes. In the window of all cards it is also raised here. Who lacks something for that can buy it for diamonds.
class CardPreviewUI : public CustomWindow {
public:
    static void Open(const Card& card, bool infoMode);
    void ApplySetup(const CardPreviewSetup& setup);
    // It was opened from all that was in a chest, and lies above that.
    bool IsAboveChest() const { return isAboveChest; }

    Routine<> OnLevelUpClicked();
    void OnVisitShopPainettu();
    // Not while the card rises.
    void OnBackButtonPressed() override;
    void OnLateUpdate() override;

private:
    void Refresh();
    void ShowEffect();
    void ShowNextLevel();
    void LevelUp();
    void PointAtLevelUp();

    Ref<CardSimpleUIObj> tile;
    Ref<Text> tarkastelunimi, tarkasteluRarityteksti, tarkasteluDescription;
    Ref<Text> tarkasteluLevel;  // or from when on he can find it
    Ref<Text> tarkasteluDescriptionLyhenne, previewBenefit, previewBenefitNexLevel;
    Ref<GameObject> nextLevelArrow;
    // Of one that he has: copies, and the elixir of the next level.
    Ref<GameObject> omakorttiJutut;
    Ref<Text> tarkasteluMaara, cardUpgradeElixirCost;
    Ref<Image> tarkasteluLvlProsenttiSisus;
    // Of one that he can find.
    Ref<GameObject> findableInfo, visitShopNappi;
    // One in the place of the other: he has all that it takes, or something is for sale.
    Ref<GameObject> levelUpButton;
    Ref<PriceButton> levelUpNotAvailableButton;  // buys what is missing
    FIELDS(tile, tarkastelunimi, tarkasteluRarityteksti, tarkasteluLevel, tarkasteluDescription,
           tarkasteluDescriptionLyhenne, previewBenefit, previewBenefitNexLevel, nextLevelArrow, omakorttiJutut,
           tarkasteluMaara, cardUpgradeElixirCost, tarkasteluLvlProsenttiSisus, findableInfo, visitShopNappi,
           levelUpButton, levelUpNotAvailableButton)

    const Card* card = nullptr;  // of the catalogue
    bool infoMode = true, isAboveChest = false;
    bool isUpToDate = true;
    bool hasFinger = false;  // of the tutorial
    METHODS(OnLevelUpClicked, OnVisitShopPainettu)
    COMPONENT(CardPreviewUI, CustomWindow)
};
