#include "progression/Card.h"

#include "core/DataControl.h"
#include "core/inventory/Inventory.h"
#include "mine/data/MineShopData.h"

int CardData::HahmoInd() const {
    return DataControl::MineShopData().HahmoInd(autominer);
}

int Card::Level() const {
    return Inventory::SaveData().GetCard(ID).level;
}
