#include "mine/world/ResurssiWorldBoostObj.h"

#include "animation/FysiikkaAnimaatio.h"
#include "core/DataControl.h"
#include "engine/data/Define.h"
#include "engine/numbers/Random.h"
#include "engine/objects/World.h"
#include "engine/render/SpriteRenderer.h"
#include "mine/Kaivos.h"
#include "mine/MineRewardSpawnSetup.h"
#include "mine/data/OreData.h"
#include "world/street/LayerLaajennukset.h"

DEFINE_COMPONENT(ResurssiWorldBoostObj)

void ResurssiWorldBoostObj::Init(const OreData& r, KaivosBoostToiminto toiminto) {
    resurssi = &r;
    isFromSky = toiminto == KaivosBoostToiminto::taivaaltaResurssit;
    sr->SetSprite(r.kuva);
    Vector2 target = maa.RandomValue();
    constexpr int insideHouse = 654;  // it comes out of the mine's mouth, not through the wall
    sr->order = std::min(LayerLaajennukset::GlobalLayer(target.y), insideHouse);
    if (isFromSky) {
        Vector2 start = taivas.RandomValue();
        Object().SetPosition(start);
        putoaminen->AsetaUudetKohdat({start, target});
        CallLater(&ResurssiWorldBoostObj::Putoa, 2);
    } else {
        Object().SetPosition(kaivoksenSuu);
        heitto->loppuPos = target;
        CallLater(&ResurssiWorldBoostObj::Heita, 0.2f);
    }
}

void ResurssiWorldBoostObj::Putoa() {
    putoaminen->Kaynnista();
}

void ResurssiWorldBoostObj::Heita() {
    heitto->Kaynnista(korkeus.RandomValue());
}

void ResurssiWorldBoostObj::OnObjMaassa() {
    CallLater(&ResurssiWorldBoostObj::MuunnaKolikoksi,
              isFromSky ? Random::Range(2.5f, 3.5f) : Random::Range(1.0f, 1.4f));
}

void ResurssiWorldBoostObj::MuunnaKolikoksi() {
    MineRewardSpawnSetup coin;
    coin.baseValue = ResurssitExtensions::Arvo(*resurssi);
    coin.coinObjCount = 1;
    coin.moneyBagProbability = 0.25f;
    DataControl::Kaivos().SpawnCoinObj(Object().Position().XY(), coin, false);
    World::Destroy(&Object());
}
