// Which event is on, and the way into its scene and back.

#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "core/SharedSaveData.h"
#include "foundation/Unbuilt.h"

bool PeliControl::IsEventInProgress() {
    return DataControl::SharedSave()->activeEvent != GameEvent::None;
}

Task<> PeliControl::CheckEventStateAsync() {
    UNBUILT;
    Task<> done;
    done.Complete();
    return done;
}

void PeliControl::InitEventTimers() {
    UNBUILT;
}

void PeliControl::RefreshEventTimers() {
    UNBUILT;
}

Task<> PeliControl::LoadEventAsync(bool) {
    UNBUILT;
    Task<> done;
    done.Complete();
    return done;
}
