#pragma once

#include "core/IInitPCObj.h"
#include "foundation/objects/OnlyInScene.h"

// The base of what the game's scene has only once, and what needs its controllers: Init runs when they are ready.
template <class T>
class OnlyInGame : public OnlyInScene<T>, public IInitPCObj {
public:
    void OnCreate() override {
        OnlyInScene<T>::OnCreate();
        AwaitControllers();
    }
};
