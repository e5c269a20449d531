#pragma once

#include <functional>
#include <string>
#include <vector>

#include "core/inventory/RewardHolder.h"
#include "progression/chests/ChestType.h"
#include "ui/CustomWindow.h"

class Image;
class IPreviewWindowReward;
class PriceButton;
class Text;
struct OstoLootbox;

// Which chest the player looks at, and what he may do with it.
struct ChestPreviewSetup {
    ChestType tyyppi = ChestType::wooden;
    std::string name;
    bool infoMode = false;                          // he may only look
    bool isFree = false, isVideoAd = false;         // he gets it for nothing, or for watching an advertisement
    bool isEventChestData = false;                  // in an event, it is one of the event
    const OstoLootbox* alias = nullptr;             // what the shop sells, if it sells it
    std::function<void()> OnFreeButtonClickAction;  // takes a free one, or starts the advertisement
};

// A line of the preview: how much there is of one thing.
class ChestPreviewContentObj : public Component {
public:
    RewardTypeHolder rewardType;
    Ref<Text> amountText;

private:
    FIELDS(rewardType, amountText)
    COMPONENT(ChestPreviewContentObj, Component)
};

// Tells what is in a chest before the player opens it, wherever one is shown, and sells it in the shop.
class ChestPreviewUI : public CustomWindow {
public:
    void ApplySetup(const ChestPreviewSetup& setup);

    void OnOstonappiPainettu();
    void OnFreeButtonClick();

private:
    void ShowPrice();
    void InitContentFromCode();
    // None for a galaxy without a chest.
    const IPreviewWindowReward* Content() const;

    Ref<Text> nimiteksti;
    Ref<Image> chestImage;
    Ref<PriceButton> purchaseButton;
    Ref<GameObject> freeButton, videoAdButton;
    std::vector<Ref<GameObject>> disableInInfoMode;
    std::vector<Ref<ChestPreviewContentObj>> contentObjs;
    Ref<GameObject> cardPreviewObj;  // shown where some cards are more than common
    FIELDS(nimiteksti, chestImage, purchaseButton, freeButton, videoAdButton, disableInInfoMode, contentObjs,
           cardPreviewObj)

    ChestPreviewSetup nSetup;

    METHODS(OnOstonappiPainettu, OnFreeButtonClick)
    COMPONENT(ChestPreviewUI, CustomWindow)
};
