#include "office/looks/LookTileUI.h"

#include "engine/data/Define.h"

DEFINE_COMPONENT(LookTileUI)

void LookTileUI::Nayta(const Look& look, bool tarkasteltava) {
    kuva->Nayta(look);
    kehys->SetSprite(kehykset.at(static_cast<int>(look.rarity)));
    valitunJutut->SetActive(look.owned && look.chosen);
    tarkasteltavanJutut->SetActive(tarkasteltava);
    lukittuObj->SetActive(!look.lock.empty());
}
