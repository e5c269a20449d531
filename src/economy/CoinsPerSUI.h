#pragma once

#include "core/InitPCComponent.h"

class Text;

// What the mine earns in a second, under the player's coins.
class CoinsPerSUI : public InitPCComponent {
public:
    void Init() override;
    void OnLateUpdate() override;

private:
    void PaivitaCPS() { isShown = false; }

    Ref<Text> cpsTeksti;
    FIELDS(cpsTeksti)

    bool isShown = true;
    COMPONENT(CoinsPerSUI, InitPCComponent)
};
