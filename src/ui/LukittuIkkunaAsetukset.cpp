#include "ui/LukittuIkkunaAsetukset.h"

#include "engine/ui/Button.h"
#include "ui/LukitusObj.h"

void LukittuIkkunaAsetukset::AsetaLukittu(LockedState uusiTila) {
    LockedState vanhaTila = tila;
    tila = uusiTila;
    if (lukitusScript) {
        lukitusScript->AsetaLukittu(tila == LockedState::Locked);
    } else if (lukittavaNappi) {
        lukittavaNappi->SetInteractable(tila == LockedState::Open);
        if (tila == LockedState::Off || vanhaTila != LockedState::Open) {
            lukittavaNappi->Object().SetActive(tila != LockedState::Off);
        }
    }
}
