#include "tasks/TaskController.h"

#include "engine/data/Define.h"
#include "foundation/Unbuilt.h"

DEFINE_COMPONENT(TaskController)

void TaskController::Init(bool) {
    UNBUILT;
}

void TaskController::SaveData() {
    UNBUILT;
}

void TaskController::TaskPiste(TaskTyyppi, const BigDouble&, bool, std::string_view, int, bool) {
    UNBUILT;
}
