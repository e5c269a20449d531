#include "core/Inventory.h"

#include "foundation/Unbuilt.h"

void Inventory::Init(bool) {
    UNBUILT;
}

void Inventory::LateInit() {
    UNBUILT;
}

void Inventory::TallennaTiedot() {
    UNBUILT;
}

void Inventory::AddCoins(const BigDouble&) {
    UNBUILT;
}

void Inventory::AddGalaxyBrains(const BigDouble&) {
    UNBUILT;
}

void Inventory::AddFlames(const BigDouble&, bool) {
    UNBUILT;
}

void Inventory::RefreshFreezingState() {
    UNBUILT;
}

BigDouble Inventory::Liekkipoints() const {
    UNBUILT;
    return 0;
}

int Inventory::MaxUnfrozenLevel() const {
    UNBUILT;
    return 1 << 30;
}

bool Inventory::OmistetaanSkin(const std::string&) const {
    UNBUILT;
    return false;
}

float Inventory::NykyinenLampotila() const {
    UNBUILT;
    return 0;
}

float Inventory::NykyinenLampotilaPr() const {
    UNBUILT;
    return 0;
}
