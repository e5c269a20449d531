#include "progression/chests/ChestUIObj.h"

#include "core/DataControl.h"
#include "engine/app/Log.h"
#include "engine/data/Define.h"
#include "progression/chests/ChestPreviewUI.h"
#include "progression/chests/ChestsData.h"
#include "ui/UIControl.h"

DEFINE_COMPONENT(ChestUIObj)

void ChestUIObj::Init(ChestType type) {
    chestType = type;
    const ChestData& chest = DataControl::ChestsData().GetChestByType(type);
    chestImage->SetSprite(isLarge ? chest.isoKuva : chest.uiKuva);
    inputObjs->SetActive(chest.HasPreview());
}

void ChestUIObj::OpenPreviewInfo() {
    const ChestData& chest = DataControl::ChestsData().GetChestByType(chestType);
    if (!chest.HasPreview()) {
        Log::Error("Couldn't open chest preview window! Preview window of chest type: {} not found",
                   EnumName(chestType));
        return;
    }
    UIControl::Instance()->OpenCustomWindowBySetup(
        chest.previewWindow,
        ChestPreviewSetup{
            .tyyppi = chestType, .name = chest.nimi, .infoMode = true, .isEventChestData = !alwaysUseDefaultGameData});
}
