#pragma once

#include "engine/objects/Component.h"
#include "foundation/texts/LocalizedString.h"

// In an event, the text beside it says something else than in the main game.
class EventLocalizedLabel : public Component {
public:
    void OnStart() override;

private:
    LocalizedString localizedText;
    FIELDS(localizedText)
    COMPONENT(EventLocalizedLabel, Component)
};
