#include "economy/shop/MineShopCategoryHandler.h"

#include "engine/data/Define.h"
#include "foundation/lists/Lists.h"

DEFINE_COMPONENT(MineShopCategoryHandler)

void MineShopCategoryHandler::SetLocked(int categoryInd, bool setLocked) {
    if (ContainsIndex(lockedObjs, categoryInd) && lockedObjs[categoryInd]) {
        lockedObjs[categoryInd]->SetActive(setLocked);
    }
}

bool MineShopCategoryHandler::IsLocked(int index) const {
    return ContainsIndex(lockedObjs, index) && lockedObjs[index] && lockedObjs[index]->Shown();
}
