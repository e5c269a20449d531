#pragma once

#include "animation/Animaatio.h"

// The kinds whose keyframes are single values of a type: opacities, amounts. A segment's last frame shows the beginning
// of the next; where it is stopped, the last keyframe is shown.
template <class T>
class ArvoAnimaatio : public Animaatio {
public:
    Easing mehustus = Easing::Linear;

    // Shows a value at once.
    virtual void Aseta(T arvo) = 0;
    void AsetaKohta(int nro) {
        if (nro >= 0 && nro < static_cast<int>(kohdat.size())) Aseta(kohdat[nro]);
    }
    void VaihdaAlkuperaiseen() { AsetaKohta(0); }
    void AsetaUudetKohdat(std::vector<T> uudetKohdat) {
        kohdat = std::move(uudetKohdat);
        InitKohdat();
    }
    // From one value to another, without starting it.
    void AsetaUudetArvot(T alkuarvo, T loppuarvo, float kesto) {
        AsetaUudetKohdat({alkuarvo, loppuarvo});
        valiaika = kesto;
    }

    void AddTime(float dt) override {
        if (KohdanValiaika() <= 0) AsetaAjallinenKohta(0);
        Animaatio::AddTime(dt);
        if (animKaynnissa) AsetaAjallinenKohta(t);
    }
    void Pysayta() override {
        Animaatio::Pysayta();
        AsetaKohta(static_cast<int>(kohdat.size()) - 1);
    }
    void Nollaa() override {
        Animaatio::Nollaa();
        AsetaKohta(0);
    }

protected:
    explicit ArvoAnimaatio(std::vector<T> kohdat) : kohdat(std::move(kohdat)) {}

    void Init() override { InitKohdat(); }
    void OnAnimKohtaValmis() override {
        Animaatio::OnAnimKohtaValmis();
        if (nKohta != 0) AsetaKohta(nKohta - 1);
    }
    // Shows the value at a time since the current segment began.
    void AsetaAjallinenKohta(float aika) {
        if (OdotetaankoDelay() || kohdat.empty()) return;
        Aseta(Valilla(kohdat.at(nKohta), kohdat[(nKohta + 1) % kohdat.size()], Osuus(mehustus, aika)));
    }

    std::vector<T> kohdat;

private:
    void InitKohdat() { kohtienMaara = static_cast<int>(kohdat.size()) - 1; }
};
