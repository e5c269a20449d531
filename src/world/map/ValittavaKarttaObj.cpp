#include "world/map/ValittavaKarttaObj.h"

#include "animation/Animaatio.h"
#include "engine/data/Define.h"

DEFINE_COMPONENT(ValittavaKarttaObj)

void ValittavaKarttaObj::OnObjValittu() {
    for (const Ref<Animaatio>& animation : valittuAnimaatiot) animation->AloitaAlusta();
    CancelCall(&ValittavaKarttaObj::ResetAnimations);
    CallLater(&ValittavaKarttaObj::ResetAnimations, valittuAnimaatioResetTime);
}

void ValittavaKarttaObj::ResetAnimations() {
    for (const Ref<Animaatio>& animation : valittuAnimaatiot) animation->Nollaa();
}
