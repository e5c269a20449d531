#include "core/inventory/TimewarpAliakset.h"

#include "core/save/SaveS.h"
#include "engine/app/Log.h"
#include "engine/data/Define.h"
#include "foundation/lists/Lists.h"
#include "foundation/texts/FormatExtensions.h"
#include "tasks/tutorial/TutorialControl.h"
#include "tasks/tutorial/TutorialSaveData.h"

template Asset<TimewarpAliakset> LoadAsset(const std::string& name);

std::string TimewarpData::ElementName() const {
    return fmt::format("{} ({})", FormatTime(timewarpAika), tunnistenimi);
}

const TimewarpData* TimewarpAliakset::HaeAjalla(float t) const {
    return FindBy(data, &TimewarpData::timewarpAika, t);
}

const TimewarpData* TimewarpAliakset::HaeIDlla(int ID) const {
    const auto warp = std::ranges::find_if(data, [&](const auto& one) { return one.inventoryItem && one.ID == ID; });
    return warp == data.end() ? nullptr : &*warp;
}

const TimewarpData& TimewarpAliakset::HaeLahin(int alatyyppi) const {
    return GetSafe(data, alatyyppi);
}

void TimewarpAliakset::ResetTimeWarpTutorial() {
    TutorialControl::SaveData()->TimeWarpTutorialState = 0;
    SaveS::SerializeFiles();
    Log::Info("Time warp tutorial resetattu");
}
