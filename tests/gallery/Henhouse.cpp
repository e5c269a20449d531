#include "tests/gallery/Henhouse.h"

#include "core/save/SaveS.h"
#include "engine/data/Define.h"
#include "foundation/time/IntervalTimer.h"

DEFINE_RECORD(HenhouseSave)
DEFINE_COMPONENT(Henhouse)

std::shared_ptr<HenhouseSave> Henhouse::Saved() {
    return SaveS::GetFile<HenhouseSave>("Henhouse");
}

void Henhouse::Init() {
    nextEgg = IntervalTimer::StartAfter(Saved()->untilNextEgg, 600);
    nextEgg->OnInterval = {this, &Henhouse::Lay};
    nextEgg->autoPassTime = true;
}

void Henhouse::Lay() {
    ++Saved()->eggs;
}

void Henhouse::SaveData() {
    Saved()->untilNextEgg = nextEgg->TimeLeft();
}
