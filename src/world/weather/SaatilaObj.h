#pragma once

#include <vector>

#include "engine/objects/Component.h"
#include "world/weather/Saatilat.h"

class SpriteRenderer;

// Scenery that belongs to a weather, such as storm clouds, puddles or snow on the roofs: it appears when that comes,
// and vanishes after it.
class SaatilaObj : public Component {
public:
    void OnWeatherChanged(Saatilat saatila);

    void OnCreate() override;
    void OnUpdate() override;

private:
    void Aseta(float uusiNakyvyys);

    std::vector<Saatilat> saatilat;
    float kesto = 3;  // seconds that it takes to appear
    FIELDS(saatilat, kesto)

    // Below it, each with its own opacity.
    std::vector<std::pair<Ref<SpriteRenderer>, float>> kuvat;
    float nakyvyys = 0, tavoite = 0;  // from 0 to 1
    COMPONENT(SaatilaObj, Component)
};
