#pragma once

#include "animation/Animaatio.h"
#include "engine/data/Asset.h"
#include "engine/render/Sprite.h"

// A flip-book: shows one picture after another, each for a segment.
class KuvaAnimaatio : public Animaatio {
public:
    // Goes on from that picture.
    void AsetaKohta(int kohta);
    void VaihdaAlkuperaiseen() { AsetaSprite(0); }
    // Stops it; the new pictures are seen from the next change on.
    void VaihdaSpritet(std::vector<Asset<Sprite>> uudetSpritet);

    void Nollaa() override;

protected:
    void Init() override { InitKohdat(); }
    void OnAnimKohtaValmis() override;
    void OnAnimPaadyssa() override;
    virtual void Aseta(Asset<Sprite> sprite) = 0;

private:
    void InitKohdat() { kohtienMaara = static_cast<int>(spritet.size()); }
    void AsetaSprite(int nro);

    std::vector<Asset<Sprite>> spritet;
    bool poisPaaltaPaadyssa = false;  // is hidden once it has ended

    FIELDS(spritet, poisPaaltaPaadyssa)
    METHODS(AsetaKohta, VaihdaAlkuperaiseen)
    COMPONENT(KuvaAnimaatio, Animaatio)
};
