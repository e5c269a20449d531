#pragma once

#include <span>
#include <vector>

#include "core/inventory/RewardHolder.h"
#include "world/people/Character.h"
#include "world/street/PasserByData.h"

class OhikulkijatControl;

// Where a passer-by stops, for how many seconds, and what he throws there.
struct PysahtymisPaikka {
    Vector2 paikka;
    float pysahtymiskesto = 0;
    RewardHolder heitettavaJuttu;

    bool Heitetaanko() const { return heitettavaJuttu.maara > 0; }
};

// The way of a passer-by through the street.
struct OhikulkijaSetup {
    std::vector<PysahtymisPaikka> pysahtymispaikat;  // in the order in which he comes by
    bool vasToOik = true;
    float nopeus = 1;
    float tienYKohta = 0;
    const passerByStateData* tila = nullptr;  // how busy the street was when he set out
};

// Somebody who passes by. He stops here and there, says something or throws a coin, and is gone at the street's other
// end.
class Ohikulkija : public Character {
public:
    void InitOhikulkija(OhikulkijatControl& control, OhikulkijaSetup newSetup);
    const OhikulkijaSetup& Setup() const { return setup; }
    // Where he stops from now on.
    std::span<const PysahtymisPaikka> StopsAhead() const;

    // Unless he would interrupt somebody.
    void TalkFromDialogRandom() override;
    void HeitaRahaa(const RewardHolder& juttu);
    // He stops nowhere any more.
    void VieOhikulkijaPois();

protected:
    void OnMovementEnded() override;
    void Wear(const CharacterAlias& look) override;

private:
    bool InRushHour() const { return setup.tila->tila == OhikulkijoidenTila::rushHour; }
    void SeuraavaLiike();
    void Leave();

    Ref<SpriteRenderer> sateenvarjo;
    std::vector<Asset<Sprite>> sateenvarjot;  // there are several colours
    FIELDS(sateenvarjo, sateenvarjot)

    Ref<OhikulkijatControl> ohikulkijatControl;
    OhikulkijaSetup setup;
    int kertojaPysahdytty = 0;
    COMPONENT(Ohikulkija, Character)
};
