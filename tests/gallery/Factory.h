#pragma once

#include "engine/objects/Component.h"
#include "engine/ui/Text.h"

// Makes a coin a second, whether anybody looks or not, until the player comes to fetch them.
class Factory : public Component {
public:
    void Fetch();

    void OnCreate() override;

private:
    void Make();

    int coins = 0;
    Ref<Text> label;

    FIELDS(label)
    METHODS(Fetch)
    COMPONENT(Factory, Component)
};
