#include "foundation/SplashSceneLoader.h"

#include "engine/data/Define.h"

DEFINE_COMPONENT(SplashSceneLoader)

void SplashSceneLoader::OnStart() {
    World::KeepAcrossScenes(Object());
    World::LoadSceneInBackground("Peli");
}

void SplashSceneLoader::LatausValmis() {
    World::Destroy(&Object());
}
