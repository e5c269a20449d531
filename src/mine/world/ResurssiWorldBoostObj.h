#pragma once

#include "engine/objects/Component.h"
#include "foundation/numbers/MinMax.h"
#include "mine/data/KaivosBoostToiminto.h"

class FysiikkaAnimaatio;
class GravityAnimaatio;
class SpriteRenderer;
struct OreData;

// An ore that an explosive throws out of the mine or lets fall from the sky. Once it lies there it turns into coins, by
// Kaivos::SpawnCoinObj.
class ResurssiWorldBoostObj : public Component {
public:
    void Init(const OreData& r, KaivosBoostToiminto toiminto);
    void MuunnaKolikoksi();

private:
    void Heita();
    void Putoa();
    void OnObjMaassa();

    Ref<FysiikkaAnimaatio> heitto;
    Ref<GravityAnimaatio> putoaminen;
    Ref<SpriteRenderer> sr;
    Vector2 kaivoksenSuu;
    MinMaxVector2 taivas, maa;
    MinMax korkeus;
    FIELDS(heitto, putoaminen, sr, kaivoksenSuu, taivas, maa, korkeus)

    const OreData* resurssi = nullptr;
    bool isFromSky = false;

    METHODS(OnObjMaassa)
    COMPONENT(ResurssiWorldBoostObj, Component)
};
