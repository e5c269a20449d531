#include "shop/KauppaYleiset.h"

#include <utility>

#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "core/inventory/Inventory.h"
#include "foundation/FormatExtensions.h"
#include "foundation/Localization.h"
#include "foundation/Texts.h"
#include "platform/Haptics.h"
#include "ui/ModalWindow.h"
#include "ui/UIControl.h"

void KauppaYleiset::AloitaOsto(DiamondTuote tuote, std::function<void()> OnTuoteOstettu,
                               std::function<void()> EiTarpeeksiResursseja, Asset<Sprite> kuva, std::string title,
                               std::string teksti) {
    if (teksti.empty()) {
        teksti = ReplaceWith(Localization::FromKey("diamond purchase text"), tuote.nimi, MuotoileLuku(tuote.hinta));
    }
    auto buy = [hinta = tuote.hinta, OnTuoteOstettu, EiTarpeeksiResursseja] {
        Inventory& inventory = DataControl::Inventory();
        if (inventory.Diamonds() >= hinta) {
            inventory.ConsumeDiamonds(hinta);
            OnTuoteOstettu();
            Haptics::MediumFeedback();
        } else if (EiTarpeeksiResursseja) {
            EiTarpeeksiResursseja();
        } else {
            UIControl::Instance()->ShowNeedMoreDiamonds();
        }
    };
    ModalWindow::ShowYesNo(std::move(teksti), std::move(title), kuva, {}, {&DataControl::PC(), buy});
}
