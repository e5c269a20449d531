#pragma once

#include <string>

#include "engine/data/Asset.h"
#include "engine/objects/Callback.h"
#include "engine/objects/Component.h"
#include "engine/render/Sprite.h"
#include "engine/ui/Image.h"

// Whom or what the shop for looks can dress: a miner, or a kind of things at the office.
struct LooksCategory {
    std::string nimi;
    Asset<Sprite> kuva;
    bool isNew = false;
    std::string lock;     // how far the player must come for its looks; empty if he has
    bool closed = false;  // and until then he can't even have a look at them
};

// The button that chooses it.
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
