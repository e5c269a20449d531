#pragma once

#include <functional>

#include "animation/ArvoAnimaatio.h"
#include "engine/numbers/BigDouble.h"

class Text;

// Counts a text up or down to an amount.
class TekstiAnimaatio : public ArvoAnimaatio<BigDouble> {
public:
    TekstiAnimaatio() : ArvoAnimaatio({0, 0}) {}

    // How the amount is written, if not as most are.
    std::function<std::string(BigDouble)> customFormat;

    void KaynnistaArvoilla(BigDouble alkuarvo, BigDouble loppuarvo, float kesto);
    void AsetaTeksti(std::string_view str);
    void Aseta(BigDouble naytettavaLuku) override;

protected:
    void Init() override;

private:
    Ref<Text> teksti;

    FIELDS(kohdat, mehustus)
    METHODS(AsetaKohta)
    COMPONENT(TekstiAnimaatio, Animaatio)
};
