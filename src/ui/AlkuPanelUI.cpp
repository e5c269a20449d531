#include "ui/AlkuPanelUI.h"

#include "engine/data/Define.h"
#include "ui/MapLatausUI.h"
#include "ui/SplashSceneLoader.h"

DEFINE_COMPONENT(AlkuPanelUI)

void AlkuPanelUI::OnCreate() {
    SingletonDestroy::OnCreate();
    alkuAnim->Object().SetActive(true);
    fadeAnim->Object().SetActive(true);
}

void AlkuPanelUI::OnLatausValmis(bool prestigeGalaxyOtettu) {
    isLoading = false;
    alkuAnim->Object().SetActive(!prestigeGalaxyOtettu);
    fadeAnim->Object().SetActive(prestigeGalaxyOtettu);
    (prestigeGalaxyOtettu ? fadeAnim : alkuAnim)->AloitaAlusta();
    if (SplashSceneLoader::HasInstance()) SplashSceneLoader::Instance()->LatausValmis();
    MapLatausUI::LatausValmis();
}
