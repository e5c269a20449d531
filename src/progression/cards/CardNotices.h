#pragma once

#include <vector>

#include "engine/routines/Routine.h"
#include "foundation/objects/OnlyInScene.h"
#include "progression/cards/CardType.h"

class KorttiValahdysUIObj;

// What cards tell the player by themselves: that chests hold new ones from now on, and that one has just done its work.
class CardNotices : public OnlyInScene<CardNotices> {
public:
    // A step of the game's start-up.
    void Init();
    static void OnKorttiKaytetty(CardType toiminto);

private:
    void OnNewCardToBeFound(int ID);
    void TellOfNewCards();
    Routine<> ShowNewCards();

    std::vector<Ref<KorttiValahdysUIObj>> korttiValahdysObjt;
    FIELDS(korttiValahdysObjt)

    RoutineHandle telling;
    COMPONENT(CardNotices, Component)
};
