#include "economy/explosives/RajahdeUI.h"

#include <algorithm>
#include <utility>

#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "core/WindowType.h"
#include "core/inventory/Inventory.h"
#include "economy/explosives/RajahdeUIObj.h"
#include "engine/data/Define.h"
#include "foundation/objects/SceneObjects.h"
#include "mine/Kaivos.h"
#include "mine/data/MineShopData.h"
#include "tasks/tutorial/TutorialControl.h"
#include "ui/UIControl.h"
#include "world/camera/CameraControl.h"

DEFINE_COMPONENT(RajahdeUI)

namespace {

// The list's width for no kind, one, two, and more, which scroll.
constexpr float widths[] = {101.99f, 188.69f, 275.82f, 318.8f};

}  // namespace

void RajahdeUI::AvaaPaaobjekti(bool avataan) {
    if (UIControl::Instance()->IsExplosiveUIDisabled()) {
        paaObjekti->SetActive(false);
        return;
    }
    if (!TutorialControl::OnkoRajahteetAvattu()) return;
    if (avataan && !CameraControl::Instance()->IsInSight(SwipePoint::Mining)) return;
    // The display is shown anew with every level, also while he chooses.
    if (paaObjekti->Active() == avataan) return;
    paaObjekti->SetActive(avataan);
    AvaaUI(false);
}

void RajahdeUI::AvaaUI(bool avataan) {
    if (avataan == liukuvaUI->Active()) return;
    if (avataan) {
        if (objt.empty()) Init();
        PaivitaUI();
        liukuvaUI->SetActive(true);
        TutorialControl::SuoritaNykyinenKohtaJosOllaanSiina(TutorialStep::openExplosives);
    } else {
        if (TutorialControl::Suoritettava() == TutorialStep::throwExplosive) return;
        liukuvaUI->SetActive(false);
    }
    UIControl::Instance()->OnRajahdeLiukuvaUIAvattu(avataan);
}

bool RajahdeUI::UILiukuvaAuki() const {
    return liukuvaUI->Shown();
}

void RajahdeUI::OnAvaaKauppaPainettu() {
    UIControl& ui = *UIControl::Instance();
    ui.AsetaMainausUI(false);
    ui.AsetaIkkuna(WindowType::explosivesShop);
}

void RajahdeUI::Init() {
    for (const Rajahde& explosive : DataControl::Kaivos().MineShopData().kaivosBoostit) {
        Ref<RajahdeUIObj> row = rajahdeUIObj.Make(parentTr);
        row->Init(explosive);
        objt.push_back(row);
    }
}

void RajahdeUI::AsetaHalytysobjektit(bool paalle) {
    SetAllGameObjects(normiobjektit, !paalle);
    SetAllGameObjects(halytysobjektit, paalle);
}

void RajahdeUI::PaivitaUI() {
    // The first one brings all of it.
    if (!paaObjekti->Active() && DataControl::PC().Inited()) AvaaPaaobjekti(true);
    if (objt.empty()) return;
    const Inventory& inventory = DataControl::Inventory();
    std::size_t kinds = 0;
    for (std::size_t i = 0; i < objt.size(); ++i) {
        const int count = inventory.BoostCount(static_cast<int>(i));
        objt[i]->Paivita(count, waitsForOre && waitsForOre->ID == static_cast<int>(i));
        if (count > 0) ++kinds;
    }
    RectTransform rect = scrollTr->CopyRect();
    rect.size.x = widths[std::min(kinds, std::size(widths) - 1)];
    scrollTr->SetRect(rect);
}

void RajahdeUI::Throw(const Rajahde& explosive) {
    if (DataControl::Kaivos().IsCurrentOreReadyToMine()) {
        DataControl::Kaivos().UseExplosive(explosive, true);
    } else {
        waitsForOre = &explosive;
        PaivitaUI();
    }
}

void RajahdeUI::OnOreOnGround() {
    const Rajahde* explosive = std::exchange(waitsForOre, nullptr);
    if (!explosive) return;
    if (UILiukuvaAuki() && !DataControl::Kaivos().IsBossSpawned()) {
        DataControl::Kaivos().UseExplosive(*explosive, true);
    } else {
        PaivitaUI();
    }
}
