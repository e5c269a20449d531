#include "events/mine/PickaxeWorldUI.h"

#include "animation/Animaatio.h"
#include "core/DataControl.h"
#include "core/WindowType.h"
#include "core/inventory/Inventory.h"
#include "economy/shop/MineShopUI.h"
#include "engine/data/Define.h"
#include "engine/render/ParticleSystem.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "events/mine/MineEventModule.h"
#include "foundation/texts/FormatExtensions.h"
#include "foundation/time/Countdown.h"
#include "foundation/time/IntervalTimer.h"
#include "mine/Kaivos.h"
#include "sound/MusicManager.h"
#include "ui/UIControl.h"

DEFINE_COMPONENT(PickaxeWorldUI)

void PickaxeWorldUI::Init() {
    MineEventModule& module = *DataControl::Kaivos().eventModule;
    DataControl::Inventory().OnPickaxesChanged.Add(this, &PickaxeWorldUI::RefreshUI);
    module.OnMinedWithPickaxe.Add(this, &PickaxeWorldUI::RefreshUI);
    module.OnPickaxeFullyUsed.Add(this, &PickaxeWorldUI::OnPickaxeFullyUsed);
    pickaxeMainImage->SetSprite(MineEventModule::Pickaxes().GetPickaxeByType(PickaxeType::common)->mainImage);
    loadTimeLeft->Follow(module.Loader().Timer(), MineEventModule::Pickaxes().pickaxeLoadInterval);
    RefreshUI();
}

void PickaxeWorldUI::OpenShop() {
    UIControl& ui = *UIControl::Instance();
    ui.AsetaMainausUI(false);
    ui.AsetaIkkuna(WindowType::mineShop);
    MineShopUI::Instance()->AsetaSivu(static_cast<int>(MineShopPage::pickaxes));
}

void PickaxeWorldUI::RefreshUI() {
    const MineEventModule& module = *DataControl::Kaivos().eventModule;
    const Pickaxe* inHand = module.CurrentPickaxe();
    inventoryAmount->SetText("x" + MuotoileLuku(DataControl::Inventory().CommonPickaxes()));
    durability->SetFill(inHand ? inHand->PercentageLeft() : 0);
    loaderObjs->SetActive(module.Loader().IsRunning());
}

void PickaxeWorldUI::OnPickaxeFullyUsed() {
    pickaxeAnimation->AloitaAlusta();
    pickaxeBreak->Play();
    MusicManager::PlaySoundNow("PickaxeBreaks");
}
