#pragma once

#include <string>

#include "engine/data/Template.h"
#include "engine/objects/Component.h"
#include "platform/Offerwall.h"
#include "shop/ads/AdWindow.h"

// The town's own offer wall, where no phone brings one: its businesses pay for a look at their advertisements, each
// once a day. What it still owes lies in the save, so that it and the player's diamonds can't come apart.
class TownOfferwall : public Component, public Offerwall {
public:
    void OnCreate() override;

    void Request() override { onReady(); }
    bool IsReady() const override { return true; }
    void Show() override;
    void AskForBalance() override;
    void Spend(int amount) override;
    int Award(int amount) override;

    // -- for the notes that hang there: each has an advertisement --

    static bool HasPaidToday(const std::string& ad);
    void Play(const Template<AdWindow>& ad, int diamonds);
    Event<> onPaid;

private:
    void OnClosed(bool watchedToEnd);
    void StartDay();

    Template<CustomWindow> window;
    FIELDS(window)

    std::string playing;
    int promised = 0;
    COMPONENT(TownOfferwall, Component)
};
