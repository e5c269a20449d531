#pragma once

#include "core/InitPCComponent.h"

class Text;

// How many galaxy brains the player has, and what they add to his profits.
class GalaxyBrainCounter : public InitPCComponent {
public:
    void Init() override;

private:
    void RefreshBrainsCount();
    void RefreshBrainsKerroin();

    Ref<Text> galaxyBrainsCount, brainsProfit;
    FIELDS(galaxyBrainsCount, brainsProfit)
    COMPONENT(GalaxyBrainCounter, InitPCComponent)
};
