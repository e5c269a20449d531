#include "core/Inventory.h"

#include "foundation/Unbuilt.h"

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
