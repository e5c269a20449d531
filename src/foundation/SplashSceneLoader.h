#pragma once

#include "foundation/SingletonDestroy.h"

// Shows the splash until the game's scene has loaded and started. It stands at the top of the splash's scene, with all
// that is to stay on the screen below it.
class SplashSceneLoader : public SingletonDestroy<SplashSceneLoader> {
public:
    // The game is ready to be seen.
    void LatausValmis();

    void OnStart() override;

private:
    COMPONENT(SplashSceneLoader, Component)
};
