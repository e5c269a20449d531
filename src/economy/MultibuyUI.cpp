#include "economy/MultibuyUI.h"

#include "engine/data/Define.h"
#include "engine/ui/Text.h"
#include "foundation/lists/Lists.h"
#include "foundation/texts/Localization.h"

DEFINE_COMPONENT(MultibuyUI)

namespace {

std::string NameOf(MultibuyCategory category) {
    if (category == MultibuyCategory::TwentyFivePercentToNext) return Localization::FromKey("buy a quarter to next");
    if (category == MultibuyCategory::Next) return Localization::FromKey("buy to next milestone");
    if (category == MultibuyCategory::Max) return Localization::FromKey("buy as many as possible");
    return std::string(EnumName(category));
}

}  // namespace

void MultibuyUI::OnNappiPainettu() {
    SetCategory(NextIndexLooping(kategoriat, kategoriaInd));
}

void MultibuyUI::SetCategory(int ind) {
    kategoriaInd = ind;
    selectedCategory = GetSafe(kategoriat, ind);
    merkkiteksti->SetText(NameOf(selectedCategory));
    OnMultibuyKategoriaMuuttunut(selectedCategory);
}

void MultibuyUI::SetCategory(MultibuyCategory category) {
    const int ind = IndexOf(kategoriat, category, -1);
    if (ind < 0) Log::Error("Category {} not found", EnumName(category));
    // Then it is the first one.
    SetCategory(std::max(ind, 0));
}
