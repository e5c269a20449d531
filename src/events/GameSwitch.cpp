#include "events/GameSwitch.h"

#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "core/save/SaveHistory.h"
#include "core/save/SaveS.h"
#include "core/save/SaveUtils.h"
#include "core/start/MapLatausUI.h"
#include "engine/data/Define.h"
#include "engine/objects/World.h"
#include "foundation/texts/Localization.h"
#include "mine/Kaivos.h"
#include "online/social/CloudDBControl.h"
#include "progression/ProgressPoint.h"
#include "shop/analytics/Analytics.h"
#include "world/map/MapGenerator.h"

DEFINE_COMPONENT(GameSwitch)

void GameSwitch::GoTo(bool event) {
    DataControl::PC().SaveKaikki();
    DataControl::Kaivos().StopAllRoutines();
    toEvent = event;
    World::LoadScene("CloudScene");
}

void GameSwitch::GoToSave(SaveChanges save) {
    const ProgressPoint there = SaveUtils::ProgressIn(save);
    MapLatausUI::Avaa(MapGenerator::HaePlaneetanKuva(there.prestige, there.galaxy));
    otherSave = std::move(save);
    GoTo(false);
}

void GameSwitch::OnStart() {
    if (const SaveChanges save = std::exchange(*otherSave, {}); !save.empty()) PutInPlace(save);
    PeliControl::IsEvent = *toEvent;
    World::LoadScene("Peli");
}

void GameSwitch::PutInPlace(const SaveChanges& save) {
    CloudDBControl::ResetState();
    if (!SaveHistory::Replace(save)) {
        Analytics::Log("The disk refuses the save that was to take the place of the player's");
        PeliControl::TellAtNextStart(Localization::FromKey("save not replaced"));
        SaveS::SerializeFiles(true);
    }
    Localization::ResetCachedLanguage();
}
