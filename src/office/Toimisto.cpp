#include "office/Toimisto.h"

#include "core/PeliControl.h"
#include "economy/UpgradeControl.h"
#include "engine/data/Define.h"
#include "office/ToimistoKerros.h"
#include "world/visitors/PowerupHahmo.h"

DEFINE_COMPONENT(Toimisto)

void Toimisto::Init() {
    UNBUILT;
    if (PeliControl::IsEvent || !powerupKorttihahmoObj) return;
    powerupKorttihahmoObj->InitHahmo();
    PaivitaPowerupHahmo();
}

void Toimisto::PaivitaPowerupHahmo() {
    if (!powerupKorttihahmoObj) return;
    powerupKorttihahmoObj->Object().SetActive(UpgradeControl::Instance()->powerupActivateInterval > 0);
}

Ref<ToimistoKerros> Toimisto::HaeEkaKerros() const {
    return kerrokset.empty() ? Ref<ToimistoKerros>() : kerrokset.front();
}
