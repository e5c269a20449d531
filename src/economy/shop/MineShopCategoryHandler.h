#pragma once

#include <vector>

#include "ui/CategoryToggleUI.h"

// The mine shop's page tabs. A page that isn't open yet has a padlock over its tab.
class MineShopCategoryHandler : public CategoryToggleUI {
public:
    void SetLocked(int categoryInd, bool setLocked);
    bool IsLocked(int index) const;

private:
    std::vector<Ref<GameObject>> lockedObjs;
    FIELDS(lockedObjs)
    COMPONENT(MineShopCategoryHandler, CategoryToggleUI)
};
