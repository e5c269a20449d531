#pragma once

#include "engine/objects/Component.h"
#include "engine/ui/Image.h"
#include "office/looks/LooksCatalogue.h"

class ConsultantPreviewUI;

// Where a look is seen: the picture of it, or the consultant who wears it.
class LookPictureUI : public Component {
public:
    void Nayta(const Look& look);

private:
    Ref<Image> kuva;  // one of the two
    Ref<ConsultantPreviewUI> konsultti;
    bool lahikuva = false;  // only shows the part of him that it is on
    Color lukitunKuvanVari;
    FIELDS(kuva, konsultti, lahikuva, lukitunKuvanVari)
    COMPONENT(LookPictureUI, Component)
};
