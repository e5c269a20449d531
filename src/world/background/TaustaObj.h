#pragma once

#include "core/InitPCComponent.h"
#include "engine/data/Asset.h"
#include "engine/data/Enum.h"
#include "engine/render/Sprite.h"

class SpriteRenderer;

ENUM(TaustaToiminto, poisPaaltaProsentissa, paalleProsentissa, vaihdaSpriteen)

// Something in the street that the planet's heat changes for good: it appears, vanishes, or looks different.
class TaustaObj : public InitPCComponent {
public:
    void Init() override;
    void OnLampotilaMuuttunut();

private:
    bool Lampotilaehto() const;

    float targetLampotilaprosentti = 0.5f;  // of the planet's highest temperature
    TaustaToiminto toiminto = TaustaToiminto::poisPaaltaProsentissa;
    Asset<Sprite> vaihdettavaSprite;
    Ref<SpriteRenderer> sRend;
    FIELDS(targetLampotilaprosentti, toiminto, vaihdettavaSprite, sRend)

    bool ehtoToteutunut = false;
    COMPONENT(TaustaObj, InitPCComponent)
};
