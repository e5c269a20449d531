#pragma once

#include "foundation/objects/SingletonDestroy.h"

class Image;

// Shows the splash until the game's scene has loaded and started. It stands at the top of the splash's scene, with all
// that is to stay on the screen below it.
class SplashSceneLoader : public SingletonDestroy<SplashSceneLoader> {
public:
    // The game is ready to be seen.
    void LatausValmis();

    void OnStart() override;
    void OnUpdate() override;

private:
    Ref<Image> bar;  // how far the loading is
    FIELDS(bar)
    COMPONENT(SplashSceneLoader, Component)
};
