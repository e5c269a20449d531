#pragma once

#include <string>
#include <vector>

#include "engine/data/Template.h"
#include "foundation/objects/OnlyInScene.h"
#include "tasks/tutorial/TutorialStep.h"

class OfferKauppaObj;
class OstoUIObjDiamonds;
class OstoUIObjElixir;
class OstoUIObjLootbox;
class OstoUIObjTimewarp;
class ScrollView;
struct Offer;
struct OstoLootbox;

// The shop's window: offers, what is free, and then all that the catalogue has, one shelf after the other. What is on a
// shelf sells itself.
class OstotUI : public OnlyInScene<OstotUI> {
public:
    // Fills the shelves. A step of the game's start, so that it opens at once.
    void Init();
    void OnUIAvattu(bool avattu);

    // -- scroll it to one of its shelves --

    void AsetaContentOfferkohtaan();
    void AsetaContentTimanttikohtaan();
    void AsetaContentTimeWarpKohtaan();
    void AsetaContentStarPowerKohtaan();
    void AsetaContentChestskohtaan(float offset);
    void SnapToOffer(const std::string& SKU);

    // Whether the player has got time warps since he last saw them here.
    static bool HasNewTimewarps();
    // Whether he has paid for the chest, and has it.
    static bool AloitaostoKasittelyLootbox(const OstoLootbox& osto);

    void OnLateUpdate() override;

private:
    void PaivitaTimanttiOfferTeksti();
    void OnUusiOfferKaynnistetty(const Offer& offer);
    void OnOfferOstettuTaiAikaLoppu(const std::string& SKU);
    void NaytaOpetus(TutorialStep step);

    Ref<ScrollView> scrollRect;
    Ref<GameObject> offerContentPanel, timanttiPanel, chestPanel, timewarpPanel, starPowerPanel;
    Ref<GameObject> timanttiHeader, chestHeader, timeWarpHeader, starPowerHeader;
    Ref<GameObject> freeGifts;
    Ref<GameObject> firstTimeDiamondOffer;  // says that some packs are doubled
    Template<OstoUIObjDiamonds> diamondsPrefab{"shop/DiamondPack"};
    Template<OstoUIObjTimewarp> timewarpPrefab{"shop/TimewarpForSale"};
    Template<OstoUIObjElixir> starPowerPurchasePrefab{"shop/ElixirPack"};
    FIELDS(scrollRect, offerContentPanel, timanttiPanel, chestPanel, timewarpPanel, starPowerPanel, timanttiHeader,
           chestHeader, timeWarpHeader, starPowerHeader, freeGifts, firstTimeDiamondOffer, diamondsPrefab,
           timewarpPrefab, starPowerPurchasePrefab)

    TutorialStep shownStep = TutorialStep::none;
    bool hasSeenWarps = false;  // with their lesson
    std::vector<Ref<OfferKauppaObj>> offerObjt;
    std::vector<Ref<OstoUIObjLootbox>> lootboxUIObjs;

    METHODS(OnUIAvattu)
    COMPONENT(OstotUI, Component)
};
