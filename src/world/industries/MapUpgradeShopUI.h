#pragma once

#include <vector>

#include "economy/MultibuyUI.h"
#include "engine/data/Asset.h"
#include "engine/data/Template.h"
#include "engine/render/Sprite.h"
#include "foundation/objects/OnlyInScene.h"

class Graphic;
class Image;
class KarttaUpgradeNappiUI;
class MapUpgrade;

// The shop of the planet's industries, a panel that slides in over the world. Icicles hang from the button that leads
// there while the mine is frozen, since this is where the flames come from.
class MapUpgradeShopUI : public OnlyInScene<MapUpgradeShopUI> {
public:
    // A step of the game's start-up.
    void InitEvents();
    void OnUIAvattu(bool avataan);
    // Or prices.
    void OnCoinsChanged();
    // Buys as many levels of that industry as the player has chosen to buy at once.
    void OnUpgradePainettu(int tyyppi);

private:
    void Init();
    // Rows open one after the other, and each planet has room for so many industries.
    void PaivitaLukitut();
    void SnapToUnfinished();
    void PaivitaKorkeus();
    void PaivitaRivit();
    void OnMapUpgradeBought(MapUpgrade&);
    void OnMultibuyKategoriaMuuttunut(MultibuyCategory) { PaivitaRivit(); }
    void PaivitaJaapuikot();
    void ThrowFlames(const BigDouble& flames, int levels);

    Template<KarttaUpgradeNappiUI> rivi;
    Ref<GameObject> rivit;
    Ref<MultibuyUI> multibuyUI;
    // The button that leads here, and away again.
    Ref<Image> nappiImg;
    Asset<Sprite> nappiAvaaSprite, nappiPoistuSprite;
    Ref<GameObject> jaapuikot;  // on it
    double flameSplashIntervalSeconds = 0.05;
    FIELDS(rivi, rivit, multibuyUI, nappiImg, nappiAvaaSprite, nappiPoistuSprite, jaapuikot, flameSplashIntervalSeconds)

    std::vector<Ref<KarttaUpgradeNappiUI>> nappiUI;  // none until it is first opened
    double lastFlameSplashTime = -1;
    COMPONENT(MapUpgradeShopUI, Component)
};
