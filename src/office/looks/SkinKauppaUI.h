#pragma once

#include "office/looks/LooksCatalogue.h"

// The miners' wardrobe. Whoever has a new look works harder, whether he wears it or not: the best one counts.
class SkinKauppaUI : public LooksCatalogue {
public:
    int CategoryCount() const override;
    LooksCategory GetCategory(int category) const override;
    void MarkSeen(int category) override;
    int LookCount(int category) const override;
    int ChosenLook(int category) const override;
    Look GetLook(int category, int look) const override;
    void Add(int category, int look) override;
    void Choose(int category, int look) override;
    bool CanPreview(int category) const override;
    void Preview(int category, int look) override;

private:
    COMPONENT(SkinKauppaUI, LooksCatalogue)
};
