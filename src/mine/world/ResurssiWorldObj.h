#pragma once

#include "engine/objects/Component.h"
#include "engine/ui/PointerHandlers.h"
#include "foundation/numbers/MinMax.h"
#include "foundation/objects/PoolType.h"
#include "mine/IMineCollectable.h"
#include "mine/MineRewardSpawnSetup.h"

class FysiikkaAnimaatio;
class KokoAnimaatio;
class SpriteAnimaatio;
class SpriteRenderer;
struct Material;

// A coin or a bag of coins that a mined ore has thrown out. It lands, waits to be tapped, and pays by itself when
// nobody does.
class ResurssiWorldObj : public Component, public IMineCollectable, public PressHandler {
public:
    // It falls to the ground before the ore, or with `etupaikkaLoppuPos` off close to where it started.
    void Init(BigDouble reward, Vector2 startPos, bool etupaikkaLoppuPos, float powerupProfitMultiplier,
              bool isFromAbilityOre, PoolType poolType, const MineRewardSpawnSetup& spawnSetup);

    void CollectObject(bool isPlayerInput) override;
    bool CollectSilently() override;
    Vector2 Position() const override { return Object().Position().XY(); }

    void OnPress(const PointerEvent& pointer) override;
    void OnRelease(const PointerEvent&) override {}

private:
    void OnLanded();
    void OnTimerValmis();
    void ResetForPooling();

    // Where coins land before the ore, or around their start; how high they fly.
    MinMaxVector2 etupaikka, lahella;
    MinMax korkeus;
    float kolikkosateenLisakorkeus = 2;
    float odotus = 5;  // seconds until it pays by itself
    Ref<FysiikkaAnimaatio> fysAnim;
    Ref<KokoAnimaatio> kokoAnim;
    Ref<SpriteRenderer> sr;
    Ref<SpriteAnimaatio> kolikkoAnim;  // a bag doesn't spin
    std::shared_ptr<Material> maaMaterial;
    Ref<GameObject> boostedObjektit;
    FIELDS(etupaikka, lahella, korkeus, kolikkosateenLisakorkeus, odotus, fysAnim, kokoAnim, sr, kolikkoAnim,
           maaMaterial, boostedObjektit)

    BigDouble reward;
    float shownMultiplier = 1;  // is in the reward already
    PoolType type = PoolType::CoinWorld;

    METHODS(OnLanded)
    COMPONENT(ResurssiWorldObj, Component)
};
