#pragma once

#include <map>
#include <string>

#include "engine/numbers/BigDouble.h"
#include "engine/numbers/Geometry.h"
#include "engine/objects/Component.h"

// Tells the player what the coins and gold bars before the mine have brought. All that he gets in one moment is one
// number of each, or a rich mine would bury itself under them.
class PoimitutKolikot : public Component {
public:
    // With the multiplier that made it so much; 1 for none. `look` is that of the floating text.
    void Add(const BigDouble& reward, Vector2 place, float multiplier, const std::string& look = "CoinsPoimittu");

    void OnLateUpdate() override;

private:
    struct Taken {
        BigDouble sum;
        int count = 0;
        Vector2 places;  // of all together
        float shownMultiplier = 1;
    };
    std::map<std::string, Taken> taken;  // by their look

    COMPONENT(PoimitutKolikot, Component)
};
