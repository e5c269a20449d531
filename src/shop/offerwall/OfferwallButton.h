#pragma once

#include <vector>

#include "core/InitPCComponent.h"
#include "platform/Offerwall.h"

class PriceButton;

// The way to the offer wall. It may share its place with the free diamonds of the day, and come when those are claimed.
class OfferwallButton : public InitPCComponent {
public:
    void Init() override;

private:
    void Request();
    void Refresh();
    void RefreshShown();
    void OnDismissed();
    void OnClicked();

    bool toggleOnFreeDiamondStateChange = false;
    Ref<PriceButton> openOfferwallButton;
    std::vector<Ref<GameObject>> loadingObjects;  // while the wall isn't ready
    FIELDS(toggleOnFreeDiamondStateChange, openOfferwallButton, loadingObjects)

    Ref<Offerwall> wall;
    COMPONENT(OfferwallButton, InitPCComponent)
};
