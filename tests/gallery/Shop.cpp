#include "tests/gallery/Shop.h"

#include "engine/data/Define.h"

DEFINE_COMPONENT(Shop)

void Shop::OnCreate() {
    for (const Ware& ware : data->wares) {
        rows.push_back(row.Make(list->Content()));
        rows.back()->Offer(ware);
    }
}

void Shop::ShowNextGoal() {
    for (const Ref<ShopRow>& candidate : rows) {
        if (candidate->CanBeBought()) continue;
        list->SnapTo(candidate->Object());
        candidate->StartRoutine(candidate->Swell());
        return;
    }
}
