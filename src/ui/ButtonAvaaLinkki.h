#pragma once

#include <string>

#include "engine/objects/Component.h"
#include "engine/ui/PointerHandlers.h"

// A tap opens a page on the net, or a letter to support.
class ButtonAvaaLinkki : public Component, public ClickHandler {
public:
    void OnClick(const PointerEvent& pointer) override;

private:
    std::string url;

    FIELDS(url)
    COMPONENT(ButtonAvaaLinkki, Component)
};
