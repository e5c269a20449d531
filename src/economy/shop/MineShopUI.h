#pragma once

#include <vector>

#include "economy/MultibuyUI.h"
#include "economy/shop/KaivosUIObj.h"
#include "economy/shop/MineShopCategoryHandler.h"
#include "economy/shop/MineshopTierUIObj.h"
#include "engine/data/Template.h"
#include "engine/routines/Routine.h"
#include "foundation/objects/OnlyInScene.h"

class ScrollView;

ENUM(MineShopPage, mineUpgrades, epicUpgrades, powerupSkillTree, galaxyBrains, pickaxes, abilities)

// The window of the mine shop. It shows tier by tier what can be bought for coins, on another page what costs diamonds,
// and has room for the pages of other rooms. What is bought, and for how much, is decided by MineShop.
//
// Coins come in by the hundred while it is open, so what they change is shown once a frame, and only in rows that are
// in sight.
class MineShopUI : public OnlyInScene<MineShopUI> {
public:
    // Saved while there is something in it that the player hasn't seen.
    static constexpr const char* NEWS_KEY = "KaivosKauppaNewNotification";

    void OnUIAvattu(bool avataan);
    Event<> OnShopUIOpened;
    // Makes its rows while the player still looks at something else, a tier a frame: there may be hundreds.
    Routine<> PrepareRows();
    // Changes the page, if that is open already.
    void AsetaSivu(int kaivossivu);
    // Tells where the page opens.
    void OnLockedTabPainettu(int kaivossivu);
    MineShopPage Sivu() const { return sivu; }
    // Something that it shows has changed.
    void RefreshMineShop() { isRefreshed = false; }

    void OnMineUpgradeClicked(MineShopUpgrade& upgrade);
    void OnDiamondUpgradeClicked(MineShopDiamondUpgrade& upgrade);

    void SnapToFirstUnfinishedTier();
    void SnapToTier(int tier);

    void OnLateUpdate() override;

private:
    void Init();
    void SpawnEpicUpgrades();
    void SpawnSummary();
    bool SpawnNextTier();
    void SpawnMissingTiers();
    MineshopTierUIObj& SpawnTier(int tier, bool summary);
    void OnTierChanged();
    void OnWelcomeBack(double seconds);
    void StartTutorials();

    void RefreshMineUpgrades();
    void ShowWhatIsForSale();
    void ShowTitleAbove(const Ref<KaivosUIObj>& next);
    bool IsInSight(const KaivosUIObj& row) const;
    void RefreshLockedCategoryObjs();
    void ShowMultibuy();

    Template<KaivosUIObj> upgradeUIObj, timanttiUpgradeUIObj;
    Template<MineshopTierUIObj> tierUIObj;
    Ref<GameObject> upgradeParentTr, timanttiUpgradeParentTr;
    Ref<GameObject> nextAutominerTitleObject;  // above the one that can only be seen
    Ref<ScrollView> upgradeScrollRect;
    Ref<MultibuyUI> multibuy;
    Ref<MineShopCategoryHandler> defaultCategoryHandler;
    std::vector<Ref<GameObject>> pageObjs;  // by the number of their page
    FIELDS(upgradeUIObj, timanttiUpgradeUIObj, tierUIObj, upgradeParentTr, timanttiUpgradeParentTr,
           nextAutominerTitleObject, upgradeScrollRect, multibuy, defaultCategoryHandler, pageObjs)

    std::vector<Ref<KaivosUIObj>> upgradeObjt, timanttiUpgradeObjt;
    std::vector<Ref<MineshopTierUIObj>> tierObjt;
    int nextTier = 0;  // that has no rows yet
    MineShopPage sivu = MineShopPage::mineUpgrades;
    bool initialized = false, isRefreshed = false;
    bool kaytaSnapToUpgrade = true;  // to the first tier that isn't complete, when it opens next
    float shownPriceFactor = 1;

    METHODS(OnUIAvattu, AsetaSivu, OnLockedTabPainettu, RefreshMineShop)
    COMPONENT(MineShopUI, Component)
};
