#include "office/looks/DecoUIObj.h"

#include "core/DataControl.h"
#include "core/RarityAliakset.h"
#include "core/inventory/Inventory.h"
#include "engine/data/Define.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "foundation/texts/FormatExtensions.h"
#include "shop/KauppaYleiset.h"

DEFINE_COMPONENT(DecoUIObj)

void DecoUIObj::OnStart() {
    paakuva->SetSprite(DataControl::HaeRarityAlias(buxRarity).decotokenPikkukuva);
    DataControl::Inventory().OnDecotokensMuuttunut.Add(this, &DecoUIObj::Paivita);
    Paivita();
}

void DecoUIObj::Paivita() {
    maarateksti->SetText(Format(DataControl::Inventory().Decotokens(buxRarity)));
}

void DecoUIObj::OnObjPainettu() {
    KauppaYleiset::MyyBuxPaketti(buxRarity);
}
