#pragma once

#include <string>

#include "core/InitPCComponent.h"
#include "engine/numbers/BigDouble.h"

class Text;

// What the mine earns in a second, under the player's coins.
class CoinsPerSUI : public InitPCComponent {
public:
    // "4.5/s"
    static std::string Written(const BigDouble& income);

    void Init() override;
    void OnLateUpdate() override;

private:
    void PaivitaCPS() { isShown = false; }

    Ref<Text> cpsTeksti;
    FIELDS(cpsTeksti)

    bool isShown = true;
    COMPONENT(CoinsPerSUI, InitPCComponent)
};
