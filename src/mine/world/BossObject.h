#pragma once

#include <memory>
#include <vector>

#include "engine/data/Asset.h"
#include "engine/objects/Component.h"
#include "engine/render/Sprite.h"
#include "mine/DamageType.h"

class Animaatio;
class Boss;
struct BossParticleSetup;
class KokoAnimaatio;
class LiikeAnimaatio;
class ParticleSystem;
class ScreenShake;
class SpriteRenderer;
struct Material;

// A boss as he stands before the mine. It goes with him; what flies off when he is beaten stays behind.
class BossObject : public Component {
public:
    void Init(Boss& boss);
    void HandleDamage(DamageType type);
    // His middle, from which rewards and numbers rise.
    Vector2 CorePosition() const { return core->Position().XY(); }

    void OnUpdate() override;

private:
    void OnLanded();
    void OnDeath();
    // Less and less of him is whole, and he looks like it.
    void ShowHealth(const Boss& boss);

    Ref<LiikeAnimaatio> liike;  // his entrance, which ends with a shake
    Ref<ScreenShake> movementScreenShake;
    Ref<KokoAnimaatio> tapAnimation;
    Ref<GameObject> core;
    Ref<SpriteRenderer> corePicture, face;
    std::vector<Asset<Sprite>> coreStages;  // from whole to broken
    Asset<Sprite> faceIdle, faceHurt;
    FIELDS(liike, movementScreenShake, tapAnimation, core, corePicture, face, coreStages, faceIdle, faceHurt)

    const BossParticleSetup* particles = nullptr;
    Ref<ParticleSystem> damageParticle;
    std::shared_ptr<Material> skin;  // all his parts share it
    float hurtSeconds = 0;           // left, since the last tap
    float flashSeconds = -1;         // left; below zero, those since the last flash

    METHODS(OnLanded)
    COMPONENT(BossObject, Component)
};
