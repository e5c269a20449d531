#include "ui/LukitusObj.h"

#include "core/DataControl.h"
#include "engine/data/Define.h"
#include "engine/ui/Text.h"
#include "foundation/Texts.h"
#include "foundation/Unbuilt.h"
#include "ui/ModalWindow.h"

DEFINE_COMPONENT(LukitusObj)

void LukitusObj::AsetaLukittu(bool lukittu) {
    if (avattuObjt) avattuObjt->SetActive(!lukittu);
    if (lukittuObjt) lukittuObjt->SetActive(lukittu);
    paaNappi->SetInteractable(!lukittu);
    if (milloinTeksti && lukittu) {
        milloinTeksti->SetText(DataControl::UnlockPoints().GetProgressPoint(unlockpoint).UnlockedSingleStr());
    }
}

void LukitusObj::OnLockedButtonClicked() {
    if (!enableLockedTooltip) return;
    UNBUILT;  // for events, the picture of the one that is on or comes next
    const ProgressPoint& point = DataControl::UnlockPoints().GetProgressPoint(unlockpoint);
    bool oneStep = unlockpoint == UnlockPoint::GameEvents;
    ModalWindow::Show(ReplaceWith(Localization::FromKey("unlocked at simple"),
                                  oneStep ? point.UnlockedSingleStr() : point.UnlockedStr()),
                      lockedtitle, unlockSprite);
}
