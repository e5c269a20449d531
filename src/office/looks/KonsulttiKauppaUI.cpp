#include "office/looks/KonsulttiKauppaUI.h"

#include <algorithm>

#include "core/DataControl.h"
#include "core/inventory/Inventory.h"
#include "engine/data/Define.h"
#include "foundation/texts/FormatExtensions.h"
#include "foundation/texts/Localization.h"
#include "online/social/SocialsData.h"

DEFINE_COMPONENT(KonsulttiKauppaUI)

namespace {

const ConsultantCustomizationCategory& ClothesAt(int category) {
    return DataControl::SocialsData().consultantCustomizationCategories.at(category);
}

const ConsultantCustomizationData& ItemAt(int category, int look) {
    return ClothesAt(category).items.at(look);
}

}  // namespace

int KonsulttiKauppaUI::CategoryCount() const {
    return static_cast<int>(DataControl::SocialsData().consultantCustomizationCategories.size());
}

LooksCategory KonsulttiKauppaUI::GetCategory(int category) const {
    return {.nimi = ClothesAt(category).name, .kuva = ClothesAt(category).categoryImage};
}

int KonsulttiKauppaUI::LookCount(int category) const {
    return static_cast<int>(ClothesAt(category).items.size());
}

int KonsulttiKauppaUI::ChosenLook(int category) const {
    const ConsultantLook& worn = Inventory::GetSelectedConsultantItems();
    const auto chosen = worn.find(ClothesAt(category).ID);
    if (chosen == worn.end()) return 0;
    const auto& items = ClothesAt(category).items;
    const auto item = std::ranges::find(items, chosen->second, &ConsultantCustomizationData::ID);
    return item == items.end() ? 0 : static_cast<int>(item - items.begin());
}

Look KonsulttiKauppaUI::GetLook(int category, int look) const {
    const ConsultantCustomizationCategory& of = ClothesAt(category);
    const ConsultantCustomizationData& item = ItemAt(category, look);
    Look result{.nimi = item.nimi,
                .kuva = item.image,
                .konsultti = Inventory::GetSelectedConsultantItems(),
                .lahikuva = of.closeUp,
                .rarity = item.rarity,
                .hinta = static_cast<double>(item.price),
                .owned = item.price <= 0 || Inventory::IsConsultantItemInInventory(item.ID),
                .chosen = ChosenLook(category) == look};
    result.konsultti[of.ID] = item.ID;
    if (item.damageMultiplierBonus > 0) {
        result.description = Localization::FromKey("friend damage bonus") + " " +
                             Format(item.damageMultiplierBonus, FormatType::PercentageAddition, {}, true);
        result.note = Localization::FromKey("looks friends only");
    }
    return result;
}

void KonsulttiKauppaUI::Add(int category, int look) {
    Inventory::AddConsultantItem(ItemAt(category, look).ID);
}

void KonsulttiKauppaUI::Choose(int category, int look) {
    DataControl::Inventory().SelectConsultantItem(ClothesAt(category).ID, ItemAt(category, look).ID);
}
