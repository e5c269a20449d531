#include "progression/space/AvaruusButton.h"

#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "engine/data/Define.h"
#include "engine/ui/Image.h"
#include "mine/Kaivos.h"
#include "progression/UnlockPoints.h"
#include "world/map/MapGenerator.h"

DEFINE_COMPONENT(AvaruusButton)

void AvaruusButton::Init() {
    if (PeliControl::IsEvent) return;
    planetImg->SetSprite(MapGenerator::HaePlaneetanKuva(DataControl::PC().Prestige()));
    DataControl::Kaivos().OnLevelsUp.Add(this, &AvaruusButton::CheckIfUnlocked);
    CheckIfUnlocked();
}

void AvaruusButton::CheckIfUnlocked() {
    button->SetActive(DataControl::UnlockPoints().map.IsUnlocked());
}
