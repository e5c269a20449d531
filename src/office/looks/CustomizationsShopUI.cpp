#include "office/looks/CustomizationsShopUI.h"

#include <algorithm>

#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "engine/data/Define.h"
#include "engine/ui/Text.h"
#include "engine/ui/Toggle.h"
#include "foundation/texts/Texts.h"
#include "mine/Kaivos.h"
#include "office/looks/LooksNews.h"
#include "office/looks/LooksPageUI.h"
#include "progression/UnlockPoints.h"
#include "ui/CategoryToggleUI.h"
#include "ui/ModalWindow.h"
#include "world/camera/PreviewKamera.h"

DEFINE_COMPONENT(CustomizationsShopUI)

void CustomizationsShopUI::OnValikkoAvattu(bool avataan) {
    if (!avataan) {
        // A boss, say, closes the window also in the middle of a preview.
        if (DataControl::PC().IsCustomizationPreviewActive()) PreviewKamera::Instance()->LopetaPreview();
        NaytaEsikatselu(false);
        return;
    }
    LooksNews::OpenWhatIsReached();
    for (int i = 0; i < static_cast<int>(sivuLukittuObjt.size()); ++i) {
        sivuLukittuObjt[i]->SetActive(!IsPageUnlocked(i));
    }
    if (!inited) Init();
    VaihdaKauppasivu(nKauppaSivu);
}

void CustomizationsShopUI::Init() {
    inited = true;
    int page = 0;
    for (const Ref<Toggle>& tab : kategoriaToggleHandler->Object().GetAllBelow<Toggle>()) {
        tab->onChange.Add(this, [this, page](bool on) {
            if (on) VaihdaKauppasivu(page);
        });
        ++page;
    }
}

// -- pages --

bool CustomizationsShopUI::IsPageUnlocked(int page) {
    const UnlockPoints& points = DataControl::UnlockPoints();
    switch (page) {
        case generalShop:
            return points.parkingLot.IsUnlocked() || points.officeRepair.IsUnlocked();
        case minerSkins:
            return points.skinCustomization.IsUnlocked();
        default:
            return DataControl::Kaivos().IsConsultantUnlocked();
    }
}

void CustomizationsShopUI::ShowPageLockedMessage(int page) {
    const UnlockPoints& points = DataControl::UnlockPoints();
    if (page == consultantCustomizations) {
        ModalWindow::Show(ReplaceWith(Localization::FromKey("unlock tier task"), points.consultantUnlockTier),
                          Localization::FromKey("consultant"));
        return;
    }
    const ProgressPoint& point =
        page == minerSkins ? points.skinCustomization : std::min(points.parkingLot, points.officeRepair);
    ModalWindow::Show(point.UnlockedFullString(), Localization::FromKey("customizations"));
}

void CustomizationsShopUI::VaihdaKauppasivu(int i) {
    if (IsPageUnlocked(i)) {
        nKauppaSivu = i;
    } else {
        ShowPageLockedMessage(i);
    }
    kategoriaToggleHandler->SelectCategory(nKauppaSivu);
    for (int page = 0; page < static_cast<int>(sivut.size()); ++page) {
        sivut[page]->Object().SetActive(page == nKauppaSivu);
    }
    sivut.at(nKauppaSivu)->OnSivuAvattu();
}

void CustomizationsShopUI::AsetaKategoria(int uusiKategoria) {
    sivut.at(generalShop)->ValitseKategoria(uusiKategoria);
}

// -- previews --

void CustomizationsShopUI::OnUpdate() {
    NaytaEsikatselu(DataControl::PC().IsCustomizationPreviewActive());
}

void CustomizationsShopUI::NaytaEsikatselu(bool paalla) {
    if (esikatsellaan == paalla) return;
    esikatsellaan = paalla;
    for (const Ref<GameObject>& part : ikkunanObjt) part->SetActive(!paalla);
    esikatselunObjt->SetActive(paalla);
    if (paalla) esikatselunNimi->SetText(sivut.at(nKauppaSivu)->NykyisenNimi());
}
