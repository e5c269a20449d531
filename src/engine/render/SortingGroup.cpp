#include "engine/render/SortingGroup.h"

#include "engine/data/Define.h"

DEFINE_COMPONENT(SortingGroup)

void SortingGroup::Draw(Painter& painter, const Camera& camera) {
    DrawSorted(seen, painter, camera);
}
