#pragma once

#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "engine/data/Asset.h"
#include "engine/data/Template.h"
#include "engine/render/Sprite.h"
#include "foundation/objects/OnlyInScene.h"
#include "shop/ads/AdType.h"

class RajahdeKauppaUIObj;
class Timer;
struct PommikauppaMyytavaChest;
struct PommikauppaMyytavaRajahdesetti;
struct Rajahde;

// Something that the shop sells: a pack of one kind, a box of surprises, or a set.
struct RajahdeTuote {
    std::string nimi, analyticsID, analyticsCategory;
    std::string analyticsNimi;  // the English one
    int hinta = 0;              // in diamonds
    Asset<Sprite> kuva;
    std::function<std::string()> Kuvaus;  // which may change with what the player has reached
    std::function<void()> Anna;           // gives it to him
    AdType ad = AdType::eiPalkintoa;      // that gets it too, if there is one
};

// The window that sells explosives for diamonds. Some are there for an advertisement: a pack of dynamite, a powder keg
// and a small box once a day, and a set every four hours.
class RajahdeKauppaUI : public OnlyInScene<RajahdeKauppaUI> {
public:
    void OnUIAvattu(bool avataan);

    void OstoTapahtuma(const RajahdeTuote& tuote);
    void KatsoMainos(const RajahdeTuote& tuote);
    bool IsAdReady(AdType ad) const;
    double SecondsUntilAd(AdType ad) const;

private:
    void Init();
    void PaivitaKauppa();

    static RajahdeTuote Tuote(const Rajahde& explosive);
    static RajahdeTuote Tuote(const PommikauppaMyytavaChest& box);
    static RajahdeTuote Tuote(const PommikauppaMyytavaRajahdesetti& set);
    void Lisaa(RajahdeTuote tuote);

    void OnMainosKatsottu();
    void OnRajahdesettiVideomainosKatsottu();
    void AwaitNextSet();

    Template<RajahdeKauppaUIObj> rajahdeUIObj;
    Ref<GameObject> parentTr;
    FIELDS(rajahdeUIObj, parentTr)

    std::vector<Ref<RajahdeKauppaUIObj>> rajahdeUIObjt;  // made when first opened
    std::function<void()> katsottava;                    // gives what the player watches an advertisement for
    std::shared_ptr<Timer> stockTimer;                   // until there is a set for an advertisement again
    METHODS(OnUIAvattu)
    COMPONENT(RajahdeKauppaUI, Component)
};
