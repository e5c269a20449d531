#include "office/looks/ToimistoData.h"

#include <algorithm>

#include "foundation/lists/Lists.h"

namespace {
const DataFile<ToimistoData> toimistoData("office/products");
}

std::string GetOldID(OfficeCustomizationCategory category) {
    switch (category) {
        case OfficeCustomizationCategory::Car:
            return "AUTO";
        case OfficeCustomizationCategory::Billboard:
            return "STAUL";
        case OfficeCustomizationCategory::OfficeRoof:
            return "KATTO";
        case OfficeCustomizationCategory::OfficeColor:
            return "VARITYS";
    }
    return "undefined";
}

const ToimistoData& ToimistoData::Get() {
    return *toimistoData;
}

const ToimistoTuoteData* ToimistoData::HaeTuoteDataByID(int kategoria, const std::string& ID) const {
    const std::vector<ToimistoTuoteData>& products = kategoriat.at(kategoria).tuotteet;
    return FindBy(products, &ToimistoTuoteData::ID, ID);
}

const ToimistoTuoteData* ToimistoData::HaeTuoteDataByMolempienID(OfficeCustomizationCategory category,
                                                                 const std::string& ID) const {
    return HaeTuoteDataByID(HaeKategorianIndeksiByID(category), ID);
}

int ToimistoData::HaeTuotteenIndeksiByID(int kategoria, const std::string& ID) const {
    const ToimistoTuoteData* product = HaeTuoteDataByID(kategoria, ID);
    return product ? static_cast<int>(product - kategoriat.at(kategoria).tuotteet.data()) : 0;
}

int ToimistoData::HaeKategorianIndeksiByID(OfficeCustomizationCategory category) const {
    auto found = std::ranges::find(kategoriat, category, &ToimistoKategoria::category);
    return found == kategoriat.end() ? 0 : static_cast<int>(found - kategoriat.begin());
}
