#pragma once

#include "engine/objects/Component.h"

class CardSimpleUIObj;
class Image;
class Text;
struct Card;

// A card in the window of all cards: how far the player has come with it, and whether it can rise. One that he hasn't
// got is darker, and tells from when on he can find it.
class CardUIObj : public Component {
public:
    void InitCard(const Card& newCard);
    void UpdateUI();
    // The player has seen it: from the next look on, it isn't new.
    void MarkSeen();
    void OnCardClicked();

    const Card& GetCard() const { return *card; }

private:
    void ShowProgress();
    // Whether the player hasn't seen it here since he got it.
    bool IsNew() const;

    Ref<CardSimpleUIObj> tile;
    Ref<GameObject> ownedObjs;  // level and copies
    Ref<Text> lvlTeksti, maaraTeksti;
    Ref<Image> lvlProsenttiSisus;
    Ref<Text> lockedUnlockText;
    Ref<GameObject> newObjs, levelupObjs;
    Ref<GameObject> missingUpgradeCurrencyObjs;  // only elixir is missing
    FIELDS(tile, ownedObjs, lvlTeksti, maaraTeksti, lvlProsenttiSisus, lockedUnlockText, newObjs, levelupObjs,
           missingUpgradeCurrencyObjs)

    const Card* card = nullptr;  // of the catalogue
    METHODS(OnCardClicked)
    COMPONENT(CardUIObj, Component)
};
