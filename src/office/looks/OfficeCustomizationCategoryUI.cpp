#include "office/looks/OfficeCustomizationCategoryUI.h"

#include "engine/data/Define.h"
#include "engine/ui/Image.h"
#include "office/looks/LooksCatalogue.h"

DEFINE_COMPONENT(OfficeCustomizationCategoryUI)

void OfficeCustomizationCategoryUI::Nayta(const LooksCategory& category, bool valittu) {
    nappikuva->SetSprite(category.kuva);
    valittuObj->SetActive(valittu);
    lukittuObjt->SetActive(!category.lock.empty());
    uusiObjektit->SetActive(category.isNew && category.lock.empty());
}
