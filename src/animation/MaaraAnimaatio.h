#pragma once

#include "animation/ArvoAnimaatio.h"
#include "engine/numbers/BigDouble.h"
#include "foundation/texts/FormatType.h"

class Text;

// Counts up what the player has gained: coins, levels, hours. Its last frame shows the whole amount; once stopped it
// stays as it is.
class MaaraAnimaatio : public ArvoAnimaatio<BigDouble> {
public:
    MaaraAnimaatio() : ArvoAnimaatio({0, 0}) {}

    // Counts from 0.
    void KaynnistaLuvulla(BigDouble kohdeluku);
    void AsetaLoppuun();
    void Aseta(BigDouble arvo) override;

    void AddTime(float dt) override;
    void Pysayta() override { Animaatio::Pysayta(); }

protected:
    void Init() override;
    void OnAnimKohtaValmis() override { Animaatio::OnAnimKohtaValmis(); }

private:
    FormatType muotoilu = FormatType::Number;
    Ref<Text> teksti;

    FIELDS(kohdat, mehustus, muotoilu)
    METHODS(KaynnistaLuvulla, AsetaLoppuun, VaihdaAlkuperaiseen)
    COMPONENT(MaaraAnimaatio, Animaatio)
};
