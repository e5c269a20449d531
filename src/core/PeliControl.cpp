#include "core/PeliControl.h"

#include "foundation/Unbuilt.h"
#include "progression/ProgressPoint.h"

DEFINE_COMPONENT(PeliControl)

Task<> PeliControl::CheckEventStateAsync() {
    UNBUILT;
    Task<> done;
    done.Complete();
    return done;
}

void PeliControl::AsetaPaivanaika(bool) {
    UNBUILT;
}
