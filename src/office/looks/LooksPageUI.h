#pragma once

#include <string>
#include <vector>

#include "engine/data/Template.h"
#include "engine/numbers/Geometry.h"
#include "engine/objects/Component.h"
#include "engine/ui/Button.h"
#include "engine/ui/Text.h"
#include "office/looks/LookPictureUI.h"
#include "office/looks/LookTileUI.h"
#include "office/looks/LooksCatalogue.h"
#include "office/looks/OfficeCustomizationCategoryUI.h"
#include "ui/PriceButton.h"
#include "ui/TahtiUI.h"

// One page of the shop for looks. Its buttons choose whom or what to dress. What there is for that lies on a shelf; the
// player takes one look after the other, sees it in its place, buys and wears it. What there is, the LooksCatalogue
// beside it says.
class LooksPageUI : public Component {
public:
    // The player has come to this page.
    void OnSivuAvattu();
    void ValitseKategoria(int i);
    // What he looks at, for the preview to name it.
    std::string NykyisenNimi() const { return Catalogue().GetLook(nKategoria, nInd).nimi; }

private:
    LooksCatalogue& Catalogue() const { return *Get<LooksCatalogue>(); }
    void Init();
    void MarkSeen();
    void Paivita();
    Look HaeAsu(int look) const;
    void NaytaAsu(const Look& look);
    void NaytaHylly();
    void Tarkastele(int look);
    void Selaa(int step);
    void OnKayta();
    void OnOsta();
    void OnPreview();

    Template<OfficeCustomizationCategoryUI> kategoriaObj;
    Ref<GameObject> kategoriaParent;
    Ref<Text> kategorianimi, tuotenimi, descriptionTeksti, bonusExtrateksti, lukkoteksti;
    Ref<LookPictureUI> paakuva;
    Template<LookTileUI> asuObj;
    Ref<GameObject> hylly;
    Ref<TahtiUI> tahtiUI;
    Ref<Button> edellinenNappi, seuraavaNappi, previewNappi;
    Ref<PriceButton> ostaNappi;  // one of these is shown,
    Ref<Button> kaytaNappi;
    Ref<GameObject> valitunJutut, lukittuObjektit;  // or of these
    FIELDS(kategoriaObj, kategoriaParent, kategorianimi, tuotenimi, descriptionTeksti, bonusExtrateksti, lukkoteksti,
           paakuva, asuObj, hylly, tahtiUI, edellinenNappi, seuraavaNappi, previewNappi, ostaNappi, kaytaNappi,
           valitunJutut, lukittuObjektit)

    std::vector<Ref<OfficeCustomizationCategoryUI>> kategoriaNapit;  // made when first opened
    std::vector<Ref<LookTileUI>> asut;                               // as many as the fullest shelf so far needed
    int nKategoria = 0, nInd = 0;
    COMPONENT(LooksPageUI, Component)
};
