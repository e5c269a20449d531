// Cards of earlier versions.

#include "core/DataControl.h"
#include "core/SaveResolver.h"
#include "progression/Card.h"

bool SaveResolver::IsDevBranchSave() {
    return std::ranges::any_of(DataControl::CardsData().cards, [](const Card& card) {
        return card.data->rarity == Rarity::uncommon && card.IsOwned();
    });
}

void SaveResolver::ResolveCards(bool) {
    UNBUILT;
}
