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

float Inventory::NykyinenLampotila() const {
    UNBUILT;
    return 0;
}

float Inventory::NykyinenLampotilaPr() const {
    UNBUILT;
    return 0;
}
