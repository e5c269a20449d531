#pragma once

#include <vector>

#include "engine/data/Template.h"
#include "engine/objects/Component.h"
#include "shop/ads/AdWindow.h"

class Button;
class Text;
class TownOfferwall;

// What a business has pinned to the town's offer wall: a look at its advertisement, and what that pays.
class OfferwallNote : public Component {
public:
    void OnCreate() override;
    void OnEnable() override { Refresh(); }

private:
    void Refresh();
    void OnLookClicked();

    Template<AdWindow> ad;
    int diamonds = 2;
    Ref<Button> lookButton;
    Ref<Text> pay;
    std::vector<Ref<GameObject>> openObjs, paidObjs;  // until it has paid today, and afterwards
    FIELDS(ad, diamonds, lookButton, pay, openObjs, paidObjs)

    Ref<TownOfferwall> wall;
    COMPONENT(OfferwallNote, Component)
};
