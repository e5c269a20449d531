#pragma once

#include "core/InitPCComponent.h"

class FreeTile;

// The free diamonds of the day in the shop, or the time until the next ones.
class ShopFreeDiamondsObj : public InitPCComponent {
public:
    void Init() override;

private:
    void RefreshState();
    void ClaimDiamonds();

    Ref<FreeTile> tile;
    FIELDS(tile)
    COMPONENT(ShopFreeDiamondsObj, InitPCComponent)
};
