#pragma once

#include <string>

#include "ui/rewards/RewardImage.h"

class Text;
struct Card;

// A card as it lies among other things: in a chest, on an offer, in the window of all cards. A tap on it tells what it
// does.
class CardSimpleUIObj : public RewardWidget {
public:
    void InitCard(const Card& newCard);
    void ShowReward(const RewardHolderBase& reward) override;
    // Among rewards: in place of how far the player has got with this card.
    void SetCaption(const std::string& text);
    void OnCardClick();
    // The darker, the farther away it is for the player.
    void SetTint(Color ofFrame, Color ofPicture);

private:
    Ref<Image> kortinReunat, mainImg;
    Ref<Image> extraImg;  // what a miner's card does for him
    Ref<Text> caption;    // only among rewards
    FIELDS(kortinReunat, mainImg, extraImg, caption)

    const Card* card = nullptr;  // of the catalogue
    METHODS(OnCardClick)
    COMPONENT(CardSimpleUIObj, RewardWidget)
};
