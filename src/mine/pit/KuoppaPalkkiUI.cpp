#include "mine/pit/KuoppaPalkkiUI.h"

#include "animation/FadeCanvasGroupAnimaatio.h"
#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "engine/app/Log.h"
#include "engine/data/Define.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "foundation/numbers/Numbers.h"
#include "mine/Kaivos.h"
#include "mine/data/MineData.h"
#include "mine/display/MineLevelText.h"
#include "progression/space/AvaruusUI.h"
#include "ui/UIControl.h"
#include "world/map/MapGenerator.h"

DEFINE_COMPONENT(KuoppaPalkkiUI)

void KuoppaPalkkiUI::Init() {
    if (PeliControl::IsEvent) {
        World::Destroy(&Object());
        return;
    }
    const PeliControl& pc = DataControl::PC();
    planetTargetLevelteksti->SetText(MineLevelText::Of(pc.NextPrestigeLevel()));
    loppukuva->SetSprite(MapGenerator::HaePlaneetanKuva(pc.Prestige() + 1));
    Refresh();
    DataControl::Kaivos().OnLevelsUp.Add(this, &KuoppaPalkkiUI::Refresh);
}

void KuoppaPalkkiUI::Refresh() {
    const PeliControl& pc = DataControl::PC();
    const float osuus = Clamp01(static_cast<float>(pc.MineLevel()) / pc.NextPrestigeLevel());
    RectTransform rect = youreHereKohta->CopyRect();
    rect.position.y = -taustapalkki->RectSize().y * osuus;
    youreHereKohta->SetRect(rect);
    loppulukko->SetActive(osuus < 1);
    tasoikoni->SetSprite(DataControl::MineData().GetMineshaftAreaData(pc.MineLevel()).levelIcon);
}

void KuoppaPalkkiUI::OnPalkkiPainettu() {
    if (!youreHereAnim->AnimKaynnissa()) youreHereAnim->AloitaAlusta();
}

void KuoppaPalkkiUI::OnPalloPainettu() {
    if (!DataControl::PC().IsMaxLevelReached()) {
        Log::Info("Ei voida viela ottaa seuraavaa planeettaa");
        for (const Ref<Animaatio>& animation : lukittuAnimaatiot) animation->AloitaAlusta();
        return;
    }
    AvaruusUI::AvaaSeuraavaPlaneetta();
}
