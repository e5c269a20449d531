#pragma once

#include "office/looks/LooksCatalogue.h"

// The page with what the office can look like: its car, its notice board, its roof and its colour.
class ToimistoKauppaUI : public LooksCatalogue {
public:
    int CategoryCount() const override;
    LooksCategory GetCategory(int category) const override;
    void MarkSeen(int category) override;
    int LookCount(int category) const override;
    int ChosenLook(int category) const override;
    Look GetLook(int category, int look) const override;
    void Add(int category, int look) override;
    void Choose(int category, int look) override;
    bool CanPreview(int) const override { return true; }
    void Preview(int category, int look) override;

private:
    COMPONENT(ToimistoKauppaUI, LooksCatalogue)
};
