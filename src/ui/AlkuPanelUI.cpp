#include "ui/AlkuPanelUI.h"

#include "engine/data/Define.h"
#include "events/launch/EventLoadingUI.h"
#include "ui/MapLatausUI.h"
#include "ui/SplashSceneLoader.h"

DEFINE_COMPONENT(AlkuPanelUI)

void AlkuPanelUI::OnCreate() {
    SingletonDestroy::OnCreate();
    alkuAnim->Object().SetActive(true);
    fadeAnim->Object().SetActive(true);
}

void AlkuPanelUI::OnLatausValmis(bool arrives) {
    isLoading = false;
    alkuAnim->Object().SetActive(!arrives);
    fadeAnim->Object().SetActive(arrives);
    (arrives ? fadeAnim : alkuAnim)->AloitaAlusta();
    if (SplashSceneLoader::HasInstance()) SplashSceneLoader::Instance()->LatausValmis();
    MapLatausUI::LatausValmis();
    EventLoadingUI::LatausValmis();
}
