#include "core/start/SplashSceneLoader.h"

#include "engine/data/Define.h"
#include "engine/ui/Image.h"

DEFINE_COMPONENT(SplashSceneLoader)

void SplashSceneLoader::OnStart() {
    World::KeepAcrossScenes(Object());
    World::LoadSceneInBackground("Peli");
}

void SplashSceneLoader::OnUpdate() {
    bar->SetFill(World::LoadingProgress());
}

void SplashSceneLoader::LatausValmis() {
    World::Destroy(&Object());
}
