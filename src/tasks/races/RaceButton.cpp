#include "tasks/races/RaceButton.h"

#include "engine/app/Log.h"
#include "engine/data/Define.h"
#include "foundation/time/Countdown.h"
#include "tasks/TaskController.h"
#include "tasks/races/Race.h"
#include "tasks/races/RaceCustomWindow.h"

DEFINE_COMPONENT(RaceButton)

void RaceButton::Init() {
    TaskController::Instance()->OnNewRaceStart.Add(this, &RaceButton::Refresh);
    TaskController::Instance()->OnRaceEnd.Add(this, &RaceButton::Refresh);
    Refresh();
}

void RaceButton::Refresh() {
    const std::shared_ptr<Race> race = TaskController::Instance()->ActiveRace;
    button->SetActive(race != nullptr);
    if (race) timeLeftText->Follow(race->RaceTimer());
}

void RaceButton::OnButtonClick() {
    const std::shared_ptr<Race> race = TaskController::Instance()->ActiveRace;
    if (!race) return Log::Warning("Race not active!");
    RaceCustomWindow::Open(race);
}
