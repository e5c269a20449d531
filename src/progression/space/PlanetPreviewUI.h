#pragma once

#include <string>

#include "core/save/SavedKey.h"
#include "engine/data/Template.h"
#include "engine/objects/Component.h"

class Animaatio;
class Image;
class PriceButton;
class RewardHolder;
class Text;
class TextField;
struct Card;

// Offers the next planet: what the player gains there, and a name for it that he may change. From here he moves, or
// skips the planet if he knows it.
class PlanetPreviewUI : public Component {
public:
    // The name that the next planet is offered with, until he moves there.
    static inline const SavedKey NAME_KEY{"SeuraavanPlaneetanNimi", Lives::UntilNextPlanet};

    // The name that the next planet gets: "Planet 3" if the player hasn't been offered it, or has left it without one.
    static std::string GetPlanetNameInInputField();
    std::string GetPlanetNameOrGenerateNew() const;
    // For the planet after the one that he has just skipped.
    void RefreshNameUI();

    void Refresh(int planet, bool canMoveToPlanet, bool canSkipPlanet);

    void OnInputfieldValmis();
    void OnMoveButtonClick();
    void OnSkipButtonClick();

private:
    std::string ChosenName() const;
    void RecallName();
    void ShowRewards();
    GameObject& AddReward(const RewardHolder& reward);
    void AddCard(const Card& card);

    Ref<TextField> inputfield;
    Ref<Animaatio> kokoAnim;
    Ref<Image> planeettaImg;
    Ref<Text> planetNumber, profitBefore, profitAfter;
    // What waits on a planet where he has never been: a chest, and cards that can be found from then on.
    Ref<GameObject> rewardsPanel, rewardsParent;
    Template<GameObject> rewardPohja;
    Ref<GameObject> moveToObjs, lockedObjs;  // one in the place of the other
    Ref<Text> planetLockedText;
    Ref<GameObject> planetSkipObjs;
    Ref<PriceButton> planetSkipButton;
    FIELDS(inputfield, kokoAnim, planeettaImg, planetNumber, profitBefore, profitAfter, rewardsPanel, rewardsParent,
           rewardPohja, moveToObjs, lockedObjs, planetLockedText, planetSkipObjs, planetSkipButton)

    std::string defaultNimi;  // the generated one
    int currentViewPlanet = 0;
    int rewardsOfPlanet = 0;  // for which the rewards are made
    METHODS(OnInputfieldValmis, OnMoveButtonClick, OnSkipButtonClick)
    COMPONENT(PlanetPreviewUI, Component)
};
