#include "mine/world/BossObject.h"

#include "animation/KokoAnimaatio.h"
#include "animation/LiikeAnimaatio.h"
#include "animation/ScreenShake.h"
#include "engine/data/Define.h"
#include "engine/objects/Time.h"
#include "engine/render/ParticleSystem.h"
#include "engine/render/SpriteRenderer.h"
#include "mine/Boss.h"

DEFINE_COMPONENT(BossObject)

void BossObject::Init(Boss& newBoss) {
    boss = &newBoss;
    skin = std::make_shared<Material>();
    for (const Ref<SpriteRenderer>& part : Object().GetAllBelow<SpriteRenderer>()) part->material = skin;
    if (const auto& effect = boss->Data().particleSetup.damageParticle) {
        damageParticle = effect.MakeAt(CorePosition(), &Object())->Get<ParticleSystem>();
    }
    if (boss->IsAlive()) {
        boss->OnDeath.Add(this, &BossObject::OnDeath);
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
    }
    const BossParticleSetup& particles = boss->Data().particleSetup;
    const MinMaxValittava& count = isTap ? particles.emitCountOnTap : particles.emitCountOnOther;
    if (damageParticle) damageParticle->Emit(static_cast<int>(count.Arvo()));
    ShowHealth();
}

void BossObject::ShowHealth() {
    float left = std::clamp((boss->HP() / boss->startHp).ToFloat(), 0.0f, 1.0f);
    auto stage = static_cast<std::size_t>((1 - left) * coreStages.size());
    corePicture->SetSprite(coreStages.at(std::min(stage, coreStages.size() - 1)));
    bool isWeak = left < 1 / 3.0f;
    face->SetSprite(isWeak || hurtSeconds > 0 ? faceHurt : faceIdle);
}

void BossObject::OnUpdate() {
    if (hurtSeconds <= 0) return;
    hurtSeconds -= Time::Delta();
    skin->flash = std::max(hurtSeconds, 0.0f) * 2;
    if (hurtSeconds <= 0) ShowHealth();
}

void BossObject::OnDeath() {
    const auto& effect = boss->Data().particleSetup.deathParticle;
    if (effect) effect.MakeAt(CorePosition(), Object().Parent());
}
