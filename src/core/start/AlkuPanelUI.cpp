#include "core/start/AlkuPanelUI.h"

#include "core/start/MapLatausUI.h"
#include "core/start/SplashSceneLoader.h"
#include "engine/data/Define.h"
#include "events/launch/EventLoadingUI.h"

DEFINE_COMPONENT(AlkuPanelUI)

void AlkuPanelUI::OnCreate() {
    SingletonDestroy::OnCreate();
    alkuAnim->Object().SetActive(true);
    fadeAnim->Object().SetActive(true);
}

void AlkuPanelUI::OnLatausValmis(bool arrives) {
    isLoading = false;
    // An event has a curtain of its own.
    const bool opens = !arrives && !EventLoadingUI::HasInstance();
    alkuAnim->Object().SetActive(opens);
    fadeAnim->Object().SetActive(arrives);
    if (opens) alkuAnim->AloitaAlusta();
    if (arrives) fadeAnim->AloitaAlusta();
    if (SplashSceneLoader::HasInstance()) SplashSceneLoader::Instance()->LatausValmis();
    MapLatausUI::LatausValmis();
    EventLoadingUI::LatausValmis();
}
