#pragma once

#include <string>

#include "engine/objects/Component.h"
#include "engine/ui/PointerHandlers.h"

// A button that leads to a page on the net. Its address is a setting of whoever runs the game; without one there is
// nothing to tap.
class ButtonAvaaLinkki : public Component, public ClickHandler {
public:
    bool HasPage() const;
    void Avaa() const;

    void OnCreate() override;
    void OnClick(const PointerEvent&) override { Avaa(); }

private:
    std::string url;  // the setting's name

    FIELDS(url)
    COMPONENT(ButtonAvaaLinkki, Component)
};
