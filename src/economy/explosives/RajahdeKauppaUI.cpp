#include "economy/explosives/RajahdeKauppaUI.h"

#include "core/DataControl.h"
#include "core/inventory/RewardHolder.h"
#include "economy/explosives/RajahdeKauppaUIObj.h"
#include "engine/data/Define.h"
#include "mine/Kaivos.h"
#include "mine/data/MineShopData.h"
#include "shop/AdManager.h"
#include "shop/Analytics.h"
#include "shop/KauppaYleiset.h"
#include "ui/CoinSplash.h"
#include "ui/MusicManager.h"

DEFINE_COMPONENT(RajahdeKauppaUI)

void RajahdeKauppaUI::OnUIAvattu(bool avataan) {
    if (!avataan) return;
    if (rajahdeUIObjt.empty()) Init();
    PaivitaKauppa();
}

void RajahdeKauppaUI::PaivitaKauppa() {
    for (const Ref<RajahdeKauppaUIObj>& row : rajahdeUIObjt) row->Paivita();
}

void RajahdeKauppaUI::Init() {
    for (const Rajahde& explosive : DataControl::Kaivos().MineShopData().kaivosBoostit) {
        Ref<RajahdeKauppaUIObj> row = rajahdeUIObj.Make(parentTr);
        row->Init(explosive, *this);
        rajahdeUIObjt.push_back(row);
    }
    for (AdType type : {AdType::dynamiteShop, AdType::tntShop}) {
        AdManager::SetRewardOwner(type, {this, &RajahdeKauppaUI::PaivitaKauppa});
    }
    AdManager::OnAdCycleReset.Add(this, &RajahdeKauppaUI::PaivitaKauppa);
}

void RajahdeKauppaUI::OstoTapahtuma(const Rajahde& explosive) {
    auto onBought = [&explosive] {
        const RewardHolder pack(RewardType::explosives, explosive.ostettavaMaara, explosive.ID);
        CoinSplash::Aloita(pack, {0.5f, 0.5f}, -1, true);
        MusicManager::PlaySoundNow("Osto_Kassakone");
        Analytics::DiamondsSpentEvent(explosive.nimi.EN_Value(), fmt::format("Boost_{}", explosive.ID), explosive.hinta,
                                      "Explosives");
    };
    KauppaYleiset::AloitaOsto({explosive.Kauppanimi(), explosive.hinta}, onBought, {}, explosive.kuva);
}
