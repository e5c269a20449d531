#pragma once

#include "engine/objects/Callback.h"
#include "engine/objects/Component.h"
#include "engine/ui/Image.h"

struct LooksCategory;

// The button on a page of the shop for looks that chooses whom or what to dress.
class OfficeCustomizationCategoryUI : public Component {
public:
    void Nayta(const LooksCategory& category, bool valittu);

    Callback<> OnValittu;

private:
    void OnClick() { OnValittu(); }

    Ref<Image> nappikuva;
    Ref<GameObject> valittuObj, lukittuObjt, uusiObjektit;
    FIELDS(nappikuva, valittuObj, lukittuObjt, uusiObjektit)
    METHODS(OnClick)
    COMPONENT(OfficeCustomizationCategoryUI, Component)
};
