#include "ui/EfektitUI.h"

#include "core/DataControl.h"
#include "core/inventory/Inventory.h"
#include "foundation/Unbuilt.h"

void EfektitUI::AlustaJaKaynnistaTimewarp(double, const BigDouble& coins, int) {
    UNBUILT;
    DataControl::Inventory().AddCoins(coins);
}
