#pragma once

#include "engine/objects/Component.h"

struct BackgroundGeneratedData;

// All of the street that differs from planet to planet: its sky, two layers of far land with a mountain, and what grows
// there.
class TaustaTilesetObj : public Component {
public:
    void SetBackgroundWithGenData(const BackgroundGeneratedData& genData);
    void AsetaPaivanaika(bool night);

private:
    Ref<GameObject> taustaTakaTr;      // the nearer layer
    Ref<GameObject> taustaTakaTakaTr;  // the farthest one
    Ref<GameObject> vuoriTr;           // a mountain before it, or none
    Ref<GameObject> yoJutut;           // what is only there at night, such as lights in far windows

    FIELDS(taustaTakaTr, taustaTakaTakaTr, vuoriTr, yoJutut)
    COMPONENT(TaustaTilesetObj, Component)
};
