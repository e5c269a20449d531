#include "events/mine/MineEventModule.h"

#include "core/DataControl.h"
#include "core/inventory/Inventory.h"
#include "engine/data/Define.h"
#include "events/EventsData.h"
#include "foundation/Unbuilt.h"

DEFINE_RECORD(PickaxesSaveData)

int PickaxeData::InventoryCount() const {
    return DataControl::Inventory().Pickaxes(type);
}

const PickaxeData* PickaxesData::GetPickaxeByType(PickaxeType type) const {
    auto data = std::ranges::find(pickaxeTypes, type, &PickaxeData::type);
    return data == pickaxeTypes.end() ? nullptr : &*data;
}

MineEventModule::MineEventModule(const Ref<Entity>&) {
    UNBUILT;
}

void MineEventModule::SaveData() const {
    UNBUILT;
}

const PickaxesData& MineEventModule::Pickaxes() {
    return *DataControl::EventsData().pickaxes;
}

bool MineEventModule::CanUsePickaxe() const {
    UNBUILT;
    return true;
}

bool MineEventModule::IsPickaxeAboutToBreak() const {
    UNBUILT;
    return false;
}

void MineEventModule::MineWithCurrentPickaxe() {
    UNBUILT;
}

float MineEventModule::DamageMultiplier() const {
    UNBUILT;
    return 1;
}
