#pragma once

#include "engine/objects/Component.h"
#include "engine/objects/Ref.h"

class AudioSource;

// The people who watch the car game. They murmur beside the slope, cheer louder and louder while the car flies, and
// calm down when it has sunk.
class AutopeliYleiso : public Component {
public:
    void OnHypatty() { innostus = 1; }
    void OnMeressa() { innostus = CALMING; }

    void OnStart() override;
    void OnUpdate() override;
    void OnDestroy() override;

private:
    static constexpr float CALMING = -0.7f;

    float innostus = 0;  // how fast they get louder
    COMPONENT(AutopeliYleiso, Component)
};
