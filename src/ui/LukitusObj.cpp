#include "ui/LukitusObj.h"

#include "core/DataControl.h"
#include "engine/data/Define.h"
#include "engine/ui/Text.h"
#include "events/EventsData.h"
#include "foundation/texts/Texts.h"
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
    const ProgressPoint& point = DataControl::UnlockPoints().GetProgressPoint(unlockpoint);
    const bool isEvents = unlockpoint == UnlockPoint::GameEvents;
    ModalWindow::Show(isEvents ? point.UnlockedFullString()
                               : ReplaceWith(Localization::FromKey("unlocked at simple"), point.UnlockedStr()),
                      lockedtitle,
                      isEvents ? DataControl::EventsData().GetCurrentOrNextEvent().mainInfo.mainIcon : unlockSprite);
}
