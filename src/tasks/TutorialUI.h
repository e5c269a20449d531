#pragma once

#include "engine/objects/GameObject.h"
#include "foundation/Unbuilt.h"

// What the tutorial puts over the screen: its words, and fingers that point at what to tap.
class TutorialUI {
public:
    static void SpawnSormi(Ref<GameObject> /*parentTr*/, Vector2 /*pos*/, Vector2 /*scale*/,
                           bool /*poistaAiemmatSormet*/) {
        UNBUILT;
    }
    // Takes all fingers away.
    static void PoistaSormet() { UNBUILT; }
};
