#pragma once

#include <vector>

#include "engine/data/Enum.h"
#include "engine/data/Template.h"
#include "engine/routines/Routine.h"
#include "foundation/objects/OnlyInScene.h"
#include "foundation/texts/LocalizedString.h"
#include "ui/BackKeyHandler.h"

class Animaatio;
class AvaruusUIObj;
class BadgeUI;
class GalaxyViewUI;
class PlanetPreviewUI;
class ScreenShake;
class ScrollView;
class Text;

// The two views of the window.
ENUM(AvaruusNakymat, planeetat, galaksit)

// The window to space, from where the player leaves for the next planet or the next galaxy. The planets of his galaxy
// hang in a column, the farther the higher and larger; the other view shows the galaxy that comes next.
class AvaruusUI : public OnlyInScene<AvaruusUI>, public BackKeyHandler {
public:
    // Open the window at the planet that comes next, or at the next galaxy; no if it can't be opened.
    static bool AvaaSeuraavaPlaneetta();
    static bool AvaaSeuraavaGalaksi();

    void OnUIAvattu(bool avattu);
    void OnBackPainettu() override;

    // -- planets --
    // Offers the next one.
    void OnPlanetClick();
    void ClosePlanetPreview() { SetPlanetPreview(false); }
    // The player skips a planet that he knows.
    void PurchasePlanet(int planet);
    void OnInfoPlaneettaPainettu();
    PlanetPreviewUI& PrestigeUI() const;
    // The planet that comes next, as it hangs in the column.
    const AvaruusUIObj& HaeNAvaruusUIObj() const;

    // -- galaxies --
    void AvaaNakyma(AvaruusNakymat nakyma);
    void VaihdaNakyma();
    // Shows the way out again, or hides it while something lies over the view.
    void SetWaysOut(bool shown);

    // The button that leads to the next galaxy.
    Ref<GameObject> uusiGalaksiNappi;

    void OnUpdate() override;

private:
    void Init();
    void GeneratePlanets();
    void RefreshPlanetsUI();
    void RefreshPurchases();
    void OnLevelsUp(int levels);
    void OnCoinsChanged() { areCoinsShown = false; }
    void SetPlanetPreview(bool shown);
    void AsetaContentPlaneettaan(int planet);
    Routine<> GlideFrom(int planet);
    void ZoomOutFrom(int planet);
    AvaruusUIObj& Row(int planet) const;

    Template<AvaruusUIObj> avaruusObj;
    Ref<ScrollView> scrollRect;
    Ref<GameObject> parentTr;
    float planeettaAlkukoko = 1.75f, planeettaPienenemiskerroin = 0.85f;  // of the farthest, and of each one before it
    Ref<Animaatio> zoomOut;
    Ref<ScreenShake> screenShake;
    Ref<PlanetPreviewUI> prestigeIkkuna;
    Ref<GalaxyViewUI> uusiGalaksiObj;
    Ref<GameObject> exitNappi, galaksinappi, planeettaNappi, infoNappi;
    Ref<BadgeUI> galaksiIlmoitus;
    Ref<GameObject> coinsSpaceUI;
    Ref<Text> coinsText;
    LocalizedString prestigeInfo;
    FIELDS(uusiGalaksiNappi, avaruusObj, scrollRect, parentTr, planeettaAlkukoko, planeettaPienenemiskerroin, zoomOut,
           screenShake, prestigeIkkuna, uusiGalaksiObj, exitNappi, galaksinappi, planeettaNappi, infoNappi,
           galaksiIlmoitus, coinsSpaceUI, coinsText, prestigeInfo)

    std::vector<Ref<AvaruusUIObj>> avaruusObjt;  // by planet
    bool areCoinsShown = false;

    METHODS(OnUIAvattu, ClosePlanetPreview, OnInfoPlaneettaPainettu, VaihdaNakyma)
    COMPONENT(AvaruusUI, Component)
};
