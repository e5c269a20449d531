#include "world/street/SpawnattuObjekti.h"

#include "animation/FadeSpriteAnimaatio.h"
#include "animation/FysiikkaAnimaatio.h"
#include "economy/skills/SkillTreeControl.h"
#include "engine/data/Define.h"
#include "engine/render/SortingGroup.h"
#include "world/street/LayerLaajennukset.h"
#include "world/street/PasserByData.h"
#include "world/street/Spawner.h"

DEFINE_COMPONENT(SpawnattuObjekti)

namespace {
constexpr float SECONDS_IN_THE_STREET = 15, SECONDS_TO_THE_MAGNET = 0.8f;
}

void SpawnattuObjekti::OnObjSpawnattu(Vector2 loppuPos, float apexHeight, const std::vector<RewardHolder>& newRewards,
                                      const passerByStateData* newOhikulkijanSetup) {
    rewards = newRewards;
    ohikulkijanSetup = newOhikulkijanSetup;
    Get<SortingGroup>()->order = LayerLaajennukset::GlobalLayer(loppuPos.y);
    fysAnim->loppuPos = loppuPos;
    fysAnim->Kaynnista(apexHeight);

    CallLater(&SpawnattuObjekti::OnTimerPaadyssa, SECONDS_IN_THE_STREET);
    const bool isRush = ohikulkijanSetup && ohikulkijanSetup->tila == OhikulkijoidenTila::rushHour;
    if (isRush && Reward().IsCoins() &&
        SkillTreeControl::Instance()->GetLevel(SkillType::DividendDiscoCoinMagnet) > 0) {
        CallLater(&SpawnattuObjekti::OnMagneetti, SECONDS_TO_THE_MAGNET);
    }
}

void SpawnattuObjekti::OnMagneetti() {
    OnObjektiKerattyViimeistele(PickedUp::byMagnet);
}

void SpawnattuObjekti::OnObjektiKerattyViimeistele(PickedUp how) {
    if (std::exchange(isCollected, true)) return;
    Spawner::OnSpawnattuObjKeratty(*this, how);
    PoistaObj();
}

void SpawnattuObjekti::OnTimerPaadyssa() {
    objFadeAnim->OnAnimaatioPaadyssa.Add(this, &SpawnattuObjekti::PoistaObj);
    objFadeAnim->AloitaAlusta();
}

void SpawnattuObjekti::PoistaObj() {
    Spawner::PoistaPoolista(*this);
    World::Destroy(&Object());
}
