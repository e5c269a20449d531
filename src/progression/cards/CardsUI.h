#pragma once

#include <vector>

#include "engine/data/Template.h"
#include "foundation/objects/OnlyInScene.h"

class CardUIObj;
class ScrollView;
class Text;

// The window of all cards: first those that the player has, then those that he can find, and in the end those that
// wait for another planet or miner. It opens at one that can rise. Its other page is the ore book.
class CardsUI : public OnlyInScene<CardsUI> {
public:
    void OnUIAvattu(bool open);
    void OnLateUpdate() override;

private:
    // In this order, and with a title of its own each.
    struct Group {
        Ref<GameObject> title, cards;
        FIELDS(title, cards)
    };

    void Init();
    // Those that have come into view.
    void MarkSeen();
    void UpdateCards();
    void SortCards();
    Ref<CardUIObj> FirstLevelUpReady() const;
    void SnapToLevelUpReady();
    void PointAtCard();

    std::vector<Group> groups;
    Ref<Text> foundText;
    Ref<ScrollView> scrollRect;
    Template<CardUIObj> korttiObj;
    FIELDS(groups, foundText, scrollRect, korttiObj)

    std::vector<Ref<CardUIObj>> cardUIObjects;  // from common to legendary; made when first opened
    bool isUpToDate = true;
    bool hasRisen = false;   // a card has, and another one may be next
    bool isInFront = false;  // neither another window nor the ore book lies on it
    bool wasTaught = false;  // a lesson has pointed at the card to raise
    METHODS(OnUIAvattu)
    COMPONENT(CardsUI, Component)
};
