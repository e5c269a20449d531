#pragma once

#include <vector>

#include "core/WindowType.h"
#include "foundation/objects/OnlyInScene.h"

class CategoryToggleUI;
class LooksPageUI;
class Text;

// The window in which the player buys new looks: for his office and its cars, for his miners, and for his consultant.
// While he sees one in its place, the window makes room for the view.
//
// Whoever leads him to one of its pages opens it first: `UIControl::NaytaIkkuna(WindowType::customization)`.
class CustomizationsShopUI : public OnlyInScene<CustomizationsShopUI> {
public:
    enum CustomizationShopPage { generalShop, minerSkins, consultantCustomizations };

    void OnValikkoAvattu(bool avataan);
    // Tells the way there instead, if he hasn't come that far.
    void VaihdaKauppasivu(int i);
    // One of the office's categories, by its index.
    void AsetaKategoria(int uusiKategoria);
    static bool IsPageUnlocked(int page);

    void OnUpdate() override;

private:
    void Init();
    static void ShowPageLockedMessage(int page);
    void NaytaEsikatselu(bool paalla);

    Ref<CategoryToggleUI> kategoriaToggleHandler;  // the tabs
    std::vector<Ref<GameObject>> sivuLukittuObjt;  // the lock on each
    std::vector<Ref<LooksPageUI>> sivut;
    std::vector<Ref<GameObject>> ikkunanObjt;  // what gives way to a preview,
    Ref<GameObject> esikatselunObjt;           // and what is there instead
    Ref<Text> esikatselunNimi;
    FIELDS(kategoriaToggleHandler, sivuLukittuObjt, sivut, ikkunanObjt, esikatselunObjt, esikatselunNimi)

    int nKauppaSivu = minerSkins;
    bool inited = false, esikatsellaan = false;
    METHODS(OnValikkoAvattu, VaihdaKauppasivu, AsetaKategoria)
    COMPONENT(CustomizationsShopUI, Component)
};
