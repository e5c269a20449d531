#pragma once

#include "office/looks/LooksCatalogue.h"

// What the player's consultant can wear. All of it is for friends: they see him, and their miners hit harder the more
// there is to see.
class KonsulttiKauppaUI : public LooksCatalogue {
public:
    int CategoryCount() const override;
    LooksCategory GetCategory(int category) const override;
    int LookCount(int category) const override;
    int ChosenLook(int category) const override;
    Look GetLook(int category, int look) const override;
    void Add(int category, int look) override;
    void Choose(int category, int look) override;

private:
    COMPONENT(KonsulttiKauppaUI, LooksCatalogue)
};
