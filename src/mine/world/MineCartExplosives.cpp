#include "mine/world/MineCartExplosives.h"

#include "animation/LiikeAnimaatio.h"
#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "core/WindowType.h"
#include "engine/app/Log.h"
#include "engine/data/Define.h"
#include "engine/objects/World.h"
#include "foundation/objects/SceneObjects.h"
#include "mine/Kaivos.h"
#include "world/camera/CameraControl.h"

DEFINE_COMPONENT(MineCartExplosives)

void MineCartExplosives::AloitaSpawn(const Rajahde& boost) {
    jono.push_back(&boost);
    if (jono.size() > 1) return;
    PeliControl& pc = DataControl::PC();
    tilaEnnen = pc.windowState;
    pc.ChangeWindowState(WindowType::locked);
    Heita();
}

void MineCartExplosives::Heita() {
    const Rajahde& boost = *jono.front();
    CameraControl& camera = *CameraControl::Instance();
    camera.StartMoveToPos(kameranX, camera.Position().y, 0.5f);

    Ref<LiikeAnimaatio> flight;
    if (boost.rajaytysPrefab) flight = boost.rajaytysPrefab.Make(spawnParentTr)->Get<LiikeAnimaatio>();
    if (flight) {
        karry->AloitaAlusta();
        flight->OnAnimaatioPaadyssa.Add(this, &MineCartExplosives::OnRajahdePaadyssa);
        flight->AloitaAlusta();
    } else {
        Log::Error("{} has nothing to throw", boost.ToString());
        OnRajahdePaadyssa();
    }
}

void MineCartExplosives::OnRajahdePaadyssa() {
    constexpr float fuse = 0.3f;
    CallLater(&MineCartExplosives::OnRajahdeRajahtanyt, fuse);
}

void MineCartExplosives::OnRajahdeRajahtanyt() {
    const Rajahde& boost = *jono.front();
    jono.pop_front();
    DestroyChildren(*spawnParentTr);
    // Something else may have come up meanwhile, as a boss does.
    PeliControl& pc = DataControl::PC();
    if (jono.empty() && pc.windowState == WindowType::locked) pc.ChangeWindowState(tilaEnnen);
    CameraControl::Instance()->AsetaNSwipePaikkaan();
    DataControl::Kaivos().OnExplosiveExplode(boost);
    if (!jono.empty()) Heita();
}

void MineCartExplosives::ExplodeAllNow() {
    while (!jono.empty()) OnRajahdeRajahtanyt();
    CancelCall(&MineCartExplosives::OnRajahdeRajahtanyt);
}
