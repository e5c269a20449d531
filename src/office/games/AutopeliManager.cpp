#include "office/games/AutopeliManager.h"

#include "engine/data/Define.h"
#include "foundation/Unbuilt.h"

DEFINE_COMPONENT(AutopeliManager)

void AutopeliManager::SetupOikeanpelinjutut(const Template<GameObject>& /*auton*/,
                                            const ToimistoTuoteData& /*autoData*/) {
    UNBUILT;
}
