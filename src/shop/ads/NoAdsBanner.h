#pragma once

#include "engine/objects/Component.h"

// Leads to the offer of a life without advertisements. It is gone for who has bought that, and as long as nobody sells
// it.
class NoAdsBanner : public Component {
public:
    void OnClicked();

    void OnEnable() override;

private:
    void Hide() { Object().SetActive(false); }

    METHODS(OnClicked)
    COMPONENT(NoAdsBanner, Component)
};
