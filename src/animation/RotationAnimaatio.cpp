#include "animation/RotationAnimaatio.h"

#include "engine/data/Define.h"
#include "engine/objects/Time.h"

DEFINE_COMPONENT(RotationAnimaatio)

void RotationAnimaatio::Aseta(Vector2 kohta) {
    Object().SetAngles({kohta.x, Object().Angles().y, kohta.y});
}

Vector2 RotationAnimaatio::HaePaikka() const {
    return {Object().Angles().x, Object().Angles().z};
}

float RotationAnimaatio::HaeKulma() const {
    float kulma = std::fmod(Object().Angles().z, 360.0f);
    return kulma < 0 ? kulma + 360 : kulma;
}

bool RotationAnimaatio::OnkoSamaKulma(float eulerZ) const {
    float kulma = HaeKulma();
    return kulma == eulerZ || kulma == eulerZ + 360 || kulma == eulerZ - 360;
}

float RotationAnimaatio::HaeKulmaValilta(float min, float max) const {
    float kulma = HaeKulma();
    return kulma > max ? kulma - 360 : kulma < min ? kulma + 360 : kulma;
}

void RotationAnimaatio::Kaynnista() {
    if (jatkuvaRotation) {
        // One round, for the events of the loop: the turning itself has no beginning and no end.
        kaytaAluetta = false;
        loop = true;
        AsetaUudetKohdat({{0, 0}, {0, 360}});
    }
    TransformAnimaatio::Kaynnista();
}

void RotationAnimaatio::AsetaPaikka(float aika) {
    if (jatkuvaRotation) {
        // Kept small, or it would move in jerks after some hours.
        Object().SetAngle(std::fmod(Object().Angles().z + Vakionopeus() * Time::Delta(), 360.0f));
    } else {
        TransformAnimaatio::AsetaPaikka(aika);
    }
}
