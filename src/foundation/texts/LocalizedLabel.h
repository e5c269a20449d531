#pragma once

#include "engine/objects/Component.h"
#include "foundation/texts/LocalizedString.h"

// Writes a text in the player's language into the label beside it, when that is first shown. Without a key, the
// label keeps what code has written there.
class LocalizedLabel : public Component {
public:
    void OnStart() override;

private:
    LocalizedString localizedText;
    FIELDS(localizedText)
    COMPONENT(LocalizedLabel, Component)
};
