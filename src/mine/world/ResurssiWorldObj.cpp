#include "mine/world/ResurssiWorldObj.h"

#include "animation/FysiikkaAnimaatio.h"
#include "animation/KokoAnimaatio.h"
#include "animation/SpriteAnimaatio.h"
#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "core/inventory/Inventory.h"
#include "economy/UpgradeControl.h"
#include "engine/data/Define.h"
#include "engine/numbers/Random.h"
#include "engine/render/SpriteRenderer.h"
#include "engine/ui/TapArea.h"
#include "foundation/objects/Pool.h"
#include "mine/Kaivos.h"
#include "mine/world/PoimitutKolikot.h"
#include "sound/MusicManager.h"
#include "ui/UIControl.h"
#include "ui/rewards/CoinSplash.h"
#include "world/camera/CameraControl.h"
#include "world/street/LayerLaajennukset.h"

DEFINE_COMPONENT(ResurssiWorldObj)

// -- from the ore to the ground --

void ResurssiWorldObj::Init(BigDouble newReward, Vector2 startPos, bool etupaikkaLoppuPos,
                            float powerupProfitMultiplier, bool isFromAbilityOre, PoolType poolType,
                            const MineRewardSpawnSetup& spawnSetup) {
    reward = newReward;
    type = poolType;
    // Until it lands, fingers reach the ore behind it.
    Get<TapArea>()->SetEnabled(false);
    float abilityOreMultiplier = isFromAbilityOre ? UpgradeControl::Instance()->AbilityOreMultiplier : 1;
    shownMultiplier = powerupProfitMultiplier > 1 ? powerupProfitMultiplier : abilityOreMultiplier;
    boostedObjektit->SetActive(powerupProfitMultiplier > 1 || isFromAbilityOre);
    sr->material = nullptr;

    Object().SetPosition(startPos);
    Vector2 target = etupaikkaLoppuPos ? etupaikka.RandomValue() : startPos + lahella.RandomValue();
    // Whoever walks past is closer, but must not hide what the player wants to pick up.
    constexpr float HEIGHT_OF_PAVEMENT = 1.3f;
    sr->order = LayerLaajennukset::GlobalLayer(target.y - HEIGHT_OF_PAVEMENT);
    fysAnim->loppuPos = target;
    fysAnim->Kaynnista(korkeus.RandomValue() + (spawnSetup.isCoinShower ? kolikkosateenLisakorkeus : 0));
    if (spawnSetup.isCoinShower) {
        kokoAnim->Pysayta();
        kokoAnim->AsetaKohta(static_cast<int>(kokoAnim->Kohdat().size()) - 1);
    } else {
        kokoAnim->AloitaAlusta();
    }
    if (kolikkoAnim) {
        kolikkoAnim->AsetaKohta(Random::Range(0, 8));
        kolikkoAnim->Kaynnista();
    }
    CallLater(&ResurssiWorldObj::OnTimerValmis, odotus);
}

void ResurssiWorldObj::OnLanded() {
    Get<TapArea>()->SetEnabled(true);
    sr->material = maaMaterial;
}

// -- into the player's purse --

void ResurssiWorldObj::OnPress(const PointerEvent&) {
    DataControl::Kaivos().OnObjectCollected(*this, true);
}

void ResurssiWorldObj::OnTimerValmis() {
    DataControl::Kaivos().OnObjectCollected(*this, false);
}

void ResurssiWorldObj::CollectObject(bool isPlayerInput) {
    if (CameraControl::Instance()->IsInSight(SwipePoint::Mining)) {
        CoinSplash::AloitaAnim2World(0, reward, Position());
    } else {
        DataControl::Inventory().AddCoins(reward, 1, 0);
    }
    Object().Parent()->Get<PoimitutKolikot>()->Add(reward, Position(), shownMultiplier);
    if (isPlayerInput) {
        UIControl::Instance()->ExtendMainausIkkunaTimer();
        MusicManager::PlaySoundNow("Collect3");
    }
    ResetForPooling();
}

bool ResurssiWorldObj::CollectSilently() {
    DataControl::Inventory().AddCoins(reward);
    ResetForPooling();
    return true;
}

void ResurssiWorldObj::ResetForPooling() {
    CancelCall(&ResurssiWorldObj::OnTimerValmis);
    fysAnim->Pysayta();
    if (kolikkoAnim) kolikkoAnim->Pysayta();
    Pool::Instance()->GetPool(type)->Return(Object());
}
