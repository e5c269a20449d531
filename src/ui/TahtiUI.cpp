#include "ui/TahtiUI.h"

#include "animation/Animaatio.h"
#include "engine/data/Define.h"
#include "engine/objects/World.h"
#include "engine/ui/Image.h"
#include "foundation/numbers/Numbers.h"

DEFINE_COMPONENT(TahtiSisusUIObj)
DEFINE_COMPONENT(TahtiUI)

void TahtiUI::InitTahdilla(int tahdetCount, float tahtiarvo, bool ignoretuplaInit) {
    if (!ignoretuplaInit || tahtiObjt.empty()) {
        TyhjennaTahdet();
        for (int i = 0; i < tahdetCount; ++i) tahtiObjt.push_back(tahtiObj.Make(tahtiParentTr));
    }
    PaivitaTahtimaara(tahtiarvo);
}

void TahtiUI::PaivitaTahtimaara(float tahtiarvo) {
    for (std::size_t i = 0; i < tahtiObjt.size(); ++i) {
        tahtiObjt[i]->sisusImg->SetFill(Clamp01(tahtiarvo - static_cast<float>(i)));
    }
}

void TahtiUI::KaynnistaAnimaatiot(int star) {
    for (const Ref<Animaatio>& animation : tahtiObjt.at(star)->claimAnimaatiot) animation->AloitaAlusta();
}

void TahtiUI::TyhjennaTahdet() {
    for (const Ref<TahtiSisusUIObj>& star : tahtiObjt) World::DestroyNow(&star->Object());
    tahtiObjt.clear();
}
