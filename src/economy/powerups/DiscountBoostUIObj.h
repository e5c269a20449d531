#pragma once

#include "core/InitPCComponent.h"

class Text;

// "-50%": a badge on what is cheaper while the sale runs, and hidden otherwise.
class DiscountBoostUIObj : public InitPCComponent {
public:
    void Init() override;

private:
    void Refresh();

    Ref<Text> discount;
    FIELDS(discount)
    COMPONENT(DiscountBoostUIObj, InitPCComponent)
};
