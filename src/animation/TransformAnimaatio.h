#pragma once

#include "animation/Animaatio.h"
#include "foundation/numbers/MinMax.h"

// The kinds whose keyframes are points: of places, sizes or angles. The frame that ends a segment shows its end
// exactly.
class TransformAnimaatio : public Animaatio {
public:
    // Flies from where it is to a random point of its area, at every start.
    bool kaytaAluetta = false;

    const std::vector<Vector2>& Kohdat() const { return kohdat; }
    virtual void AsetaUudetKohdat(std::vector<Vector2> uudetKohdat);
    const MinMaxVector2& Alue() const { return alue; }
    void AsetaUusiAlue(const MinMaxVector2& uusiAlue);
    // From here to there.
    void MoveTo(Vector2 targetPos);

    // Units a second, in place of fixed times.
    float Vakionopeus() const { return vakionopeus.Arvo(); }
    void AsetaVakionopeus(float nopeus);
    void AsetaVakionopeus(MinMax nopeus);

    // Shows a keyframe at once.
    void AsetaKohta(int nro);
    void VaihdaAlkuperaiseen() { AsetaKohta(0); }
    // Shows a point, and tells the one that is shown.
    virtual void Aseta(Vector2 kohta) = 0;
    virtual Vector2 HaePaikka() const = 0;

    void AddTime(float dt) override;
    void Kaynnista() override;
    void Nollaa() override;
    using Animaatio::KohdanValiaika;
    float KohdanValiaika(int kohtaInd) const override;

protected:
    void Init() override { InitKohdat(); }
    // Counts the segments and how long they last; after every change of the keyframes or the speed.
    virtual void InitKohdat();
    // Shows where it is at a time since the current segment began.
    virtual void AsetaPaikka(float aika);
    Vector2 NykyinenKohta() const { return kohdat.at(nKohta); }
    Vector2 SeuraavaKohta() const { return kohdat.at((nKohta + 1) % kohdat.size()); }

    Easing mehustus = Easing::Linear;
    bool pingPong = false;  // goes from the last keyframe back to the first, too
    std::vector<Vector2> kohdat;
    bool kaytaVakionopeutta = false;
    MinMaxValittava vakionopeus;

private:
    void InitVakionopeus();

    MinMaxVector2 alue;
    std::vector<float> customVakionopeudet;  // one for each segment, or none
    std::vector<float> vakionopeusValiajat;  // the seconds that follow from the speed

    FIELDS(mehustus, pingPong, kaytaAluetta, kohdat, alue, kaytaVakionopeutta, vakionopeus, customVakionopeudet)
    METHODS(MoveTo, AsetaKohta, VaihdaAlkuperaiseen)
    COMPONENT(TransformAnimaatio, Animaatio)
};
