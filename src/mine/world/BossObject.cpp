#include "mine/world/BossObject.h"

#include "animation/KokoAnimaatio.h"
#include "animation/LiikeAnimaatio.h"
#include "animation/ScreenShake.h"
#include "core/DataControl.h"
#include "engine/data/Define.h"
#include "engine/objects/Time.h"
#include "engine/render/ParticleSystem.h"
#include "engine/render/SpriteRenderer.h"
#include "foundation/numbers/Numbers.h"
#include "mine/Boss.h"
#include "mine/Kaivos.h"

DEFINE_COMPONENT(BossObject)

void BossObject::Init(Boss& boss) {
    particles = &boss.Data().particleSetup;
    skin = std::make_shared<Material>();
    for (const Ref<SpriteRenderer>& part : Object().GetAllBelow<SpriteRenderer>()) part->material = skin;
    if (particles->damageParticle) {
        damageParticle = particles->damageParticle.MakeAt(CorePosition(), &Object())->Get<ParticleSystem>();
    }
    if (boss.IsAlive()) {
        boss.OnDeath.Add(this, &BossObject::OnDeath);
    } else {
        OnDeath();
    }
}

void BossObject::OnLanded() {
    movementScreenShake->ShakeWithInspectorValues();
}

void BossObject::HandleDamage(DamageType type) {
    bool isTap = type == DamageType::Tap;
    if (isTap) {
        tapAnimation->AloitaAlusta();
        hurtSeconds = 0.2f;
        // However fast he is tapped: his face should be seen, and light that flickers does eyes no good.
        constexpr float flash = 0.1f, rest = 0.3f;
        if (flashSeconds < -rest) flashSeconds = flash;
    }
    const MinMaxValittava& count = isTap ? particles->emitCountOnTap : particles->emitCountOnOther;
    if (damageParticle) damageParticle->Emit(static_cast<int>(count.Arvo()));
}

void BossObject::ShowHealth(const Boss& boss) {
    float left = Clamp01((boss.HP() / boss.startHp).ToFloat());
    auto stage = static_cast<std::size_t>((1 - left) * coreStages.size());
    corePicture->SetSprite(coreStages.at(std::min(stage, coreStages.size() - 1)));
    bool isWeak = left < 1 / 3.0f;
    face->SetSprite(isWeak || hurtSeconds > 0 ? faceHurt : faceIdle);
}

void BossObject::OnUpdate() {
    const Boss* boss = DataControl::Kaivos().currentBoss.get();
    if (!boss) return;
    hurtSeconds = std::max(hurtSeconds - Time::Delta(), 0.0f);
    flashSeconds -= Time::Delta();
    skin->flash = std::max(flashSeconds, 0.0f) * 4;
    ShowHealth(*boss);
}

void BossObject::OnDeath() {
    if (particles->deathParticle) particles->deathParticle.MakeAt(CorePosition(), Object().Parent());
}
