#include "world/background/TaustaObj.h"

#include "core/DataControl.h"
#include "core/inventory/Inventory.h"
#include "engine/app/Log.h"
#include "engine/data/Define.h"
#include "engine/render/SpriteRenderer.h"

DEFINE_COMPONENT(TaustaObj)

bool TaustaObj::Lampotilaehto() const {
    return DataControl::Inventory().NykyinenLampotilaPr() >= targetLampotilaprosentti;
}

void TaustaObj::Init() {
    DataControl::Inventory().OnLampotilaMuuttunut.Add(this, &TaustaObj::OnLampotilaMuuttunut);
    OnLampotilaMuuttunut();
    if (toiminto == TaustaToiminto::paalleProsentissa && !Lampotilaehto()) Object().SetActive(false);
}

void TaustaObj::OnLampotilaMuuttunut() {
    if (ehtoToteutunut || !Lampotilaehto()) return;
    ehtoToteutunut = true;
    if (toiminto != TaustaToiminto::vaihdaSpriteen) {
        Object().SetActive(toiminto == TaustaToiminto::paalleProsentissa);
    } else if (sRend) {
        sRend->SetSprite(vaihdettavaSprite);
    } else {
        Log::Warning("{}: Sprite rendereria ei olla asetettu!", Object().Path());
    }
}
