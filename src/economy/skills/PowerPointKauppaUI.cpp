#include "economy/skills/PowerPointKauppaUI.h"

#include "core/DataControl.h"
#include "core/inventory/Inventory.h"
#include "economy/skills/SkillTreeControl.h"
#include "economy/skills/SkillTreeUI.h"
#include "engine/data/Define.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "foundation/texts/FormatExtensions.h"
#include "ui/rewards/CoinSplash.h"

DEFINE_COMPONENT(PowerPointDiamondBuyButton)
DEFINE_COMPONENT(PowerPointKauppaUI)

namespace {

// Who has fewer coins than this can't buy his first power point.
constexpr int PRICE_OF_FIRST = 10, PRESENT_FOR_FIRST = 1000;

}  // namespace

// -- packs --

void PowerPointDiamondBuyButton::Init(const PowerPointDiamondPurchase& ofPack) {
    pack = &ofPack;
    buyButton->AskDiamonds(pack->timanttiHinta);
    amountText->SetText(fmt::format("+{}", pack->powerPointsMaara));
    shopImage->SetSprite(pack->kauppaKuva);
}

void PowerPointDiamondBuyButton::OnPainettu() {
    SkillTreeControl::BuyPowerPoints(*pack, CoinSplash::PlaceOf(Object()));
}

// -- the panel --

void PowerPointKauppaUI::OnEnable() {
    if (!initialized) Init();
    if (treeUI->kaivosUIExit) treeUI->kaivosUIExit->SetActive(false);
    GuideNewPlayer();
    Refresh();
}

void PowerPointKauppaUI::OnDisable() {
    if (treeUI && treeUI->kaivosUIExit) treeUI->kaivosUIExit->SetActive(true);
}

void PowerPointKauppaUI::Init() {
    initialized = true;
    for (const PowerPointDiamondPurchase& pack : SkillTreeControl::Data().powerPointDiamondOstot) {
        powerPointDiamondBuyButton.Make(buyButtonparentTransform)->Init(pack);
    }
    DataControl::Inventory().OnPowerPointsMuuttunut.Add(this, &PowerPointKauppaUI::Refresh);
}

// The finger that led here goes, and the first power point can always be paid.
void PowerPointKauppaUI::GuideNewPlayer() {
    if (treeUI->sormet.empty() || SkillTreeControl::Instance()->PowerPointsHintaTaso() > 0) return;
    treeUI->sormet.front()->SetActive(false);
    Inventory& inventory = DataControl::Inventory();
    if (inventory.Coins() < PRICE_OF_FIRST) inventory.AddCoins(PRESENT_FOR_FIRST);
}

void PowerPointKauppaUI::Refresh() {
    if (!Shown()) return;
    const Inventory& inventory = DataControl::Inventory();
    powerPointCount->SetText(Format(inventory.PowerPoints()));
    coinBuyButton->AskCoins(SkillTreeControl::Instance()->PowerPointOstoHinta());
}

void PowerPointKauppaUI::OnCoinBuyPainettu() {
    SkillTreeControl& trees = *SkillTreeControl::Instance();
    if (!trees.BuyPowerPoint(trees.PowerPointOstoHinta(), CoinSplash::PlaceOf(coinBuyButton->Object()))) return;
    for (const Ref<GameObject>& finger : treeUI->sormet) finger->SetActive(false);
    Refresh();
}
