#include "events/mine/GoldBarWorldObj.h"

#include <utility>

#include "animation/FysiikkaAnimaatio.h"
#include "animation/LiikeBezierAnimaatio.h"
#include "core/DataControl.h"
#include "core/inventory/Inventory.h"
#include "core/save/SaveS.h"
#include "engine/data/Define.h"
#include "engine/numbers/Random.h"
#include "engine/objects/World.h"
#include "engine/render/SpriteRenderer.h"
#include "engine/ui/TapArea.h"
#include "events/EventSaveKeys.h"
#include "mine/Kaivos.h"
#include "mine/world/PoimitutKolikot.h"
#include "sound/MusicManager.h"
#include "world/street/LayerLaajennukset.h"

DEFINE_COMPONENT(GoldBarWorldObj)

namespace {

constexpr int FLYING_ORDER = 700;  // before all that stands beside the mine

int Unclaimed() {
    return SaveS::GetInt(EventSaveKeys::UNCLAIMED_GOLD, 0, SaveFolder::Event);
}

void SetUnclaimed(int gold) {
    SaveS::SetKey(EventSaveKeys::UNCLAIMED_GOLD, gold, SaveFolder::Event);
}

}  // namespace

int GoldBarWorldObj::TakeUnclaimed() {
    const int all = Unclaimed();
    SetUnclaimed(0);
    return all;
}

// -- from the ore to the ground --

void GoldBarWorldObj::Init(int newGold, Vector2 startPos) {
    gold = newGold;
    SetUnclaimed(Unclaimed() + gold);
    // Until it lands, fingers reach the ore behind it.
    Get<TapArea>()->SetEnabled(false);
    Object().SetPosition(startPos);
    physicsAnim->loppuPos = groundPos.RandomValue();
    picture->order = LayerLaajennukset::GlobalLayer(physicsAnim->loppuPos.y);
    physicsAnim->Kaynnista(height.RandomValue());
}

void GoldBarWorldObj::OnObjectGround() {
    isOnGround = true;
    Get<TapArea>()->SetEnabled(true);
    CallLater(&GoldBarWorldObj::AutoCollect, wait);
}

// -- to the player's stacks --

void GoldBarWorldObj::OnPress(const PointerEvent&) {
    DataControl::Kaivos().OnObjectCollected(*this, true);
}

void GoldBarWorldObj::AutoCollect() {
    DataControl::Kaivos().OnObjectCollected(*this, false);
}

void GoldBarWorldObj::CollectObject(bool isPlayerInput) {
    if (!isOnGround || std::exchange(isCollected, true)) return;
    CancelCall(&GoldBarWorldObj::AutoCollect);
    Get<TapArea>()->SetEnabled(false);
    const Vector2 place = Position();
    picture->order = FLYING_ORDER;
    stackAnim->AsetaUudetKohdat({place, goldStackPos});
    stackAnim->SetBezierValues(place.x, place.y + Random::Range(-bezierYRandomOffset, bezierYRandomOffset));
    stackAnim->AloitaAlusta();

    const int paid = std::min(gold, Unclaimed());
    if (paid <= 0) return;
    SetUnclaimed(Unclaimed() - paid);
    DataControl::Inventory().AddGold(paid);
    Object().Parent()->Get<PoimitutKolikot>()->Add(paid, place, 1, "GoldCollect");
    if (isPlayerInput) MusicManager::PlaySoundNow("GoldCollect");
}
