#include "office/looks/LooksPageUI.h"

#include "core/DataControl.h"
#include "engine/data/Define.h"
#include "foundation/FormatExtensions.h"
#include "progression/cards/RarityAliakset.h"
#include "shop/KauppaYleiset.h"
#include "ui/ModalWindow.h"
#include "ui/MusicManager.h"

DEFINE_COMPONENT(LooksPageUI)

void LooksPageUI::OnSivuAvattu() {
    if (kategoriaNapit.empty()) {
        Init();
    } else {
        Paivita();
    }
}

void LooksPageUI::OnSivuSuljettu() {
    for (int i = 0; i < CategoryCount(); ++i) {
        if (GetCategory(i).lock.empty()) MarkSeen(i);
    }
}

void LooksPageUI::Init() {
    for (int i = 0; i < CategoryCount(); ++i) {
        Ref<OfficeCustomizationCategoryUI> button = kategoriaObj.Make(kategoriaParent);
        button->OnValittu = {this, [this, i] { ValitseKategoria(i); }};
        kategoriaNapit.push_back(button);
    }
    edellinenNappi->onClick.Add(this, [this] { Selaa(-1); });
    seuraavaNappi->onClick.Add(this, [this] { Selaa(1); });
    previewNappi->onClick.Add(this, &LooksPageUI::OnPreview);
    ostaNappi->onClick.Add(this, &LooksPageUI::OnOsta);
    kaytaNappi->onClick.Add(this, &LooksPageUI::OnKayta);
    ValitseKategoria(0);
}

void LooksPageUI::ValitseKategoria(int i) {
    if (kategoriaNapit.empty()) Init();
    const LooksCategory category = GetCategory(i);
    if (category.closed) {
        ModalWindow::Show(category.lock);
        return;
    }
    nKategoria = i;
    nInd = ChosenLook(i);
    if (category.lock.empty()) MarkSeen(i);
    Paivita();
}

// -- what is shown --

void LooksPageUI::Paivita() {
    for (int i = 0; i < CategoryCount(); ++i) kategoriaNapit[i]->Nayta(GetCategory(i), i == nKategoria);
    const LooksCategory category = GetCategory(nKategoria);
    kategorianimi->SetText(category.nimi);
    previewNappi->SetInteractable(CanPreview(nKategoria));
    Look look = GetLook(nKategoria, nInd);
    if (!category.lock.empty()) look.lock = category.lock;
    NaytaAsu(look);
}

void LooksPageUI::NaytaAsu(const Look& look) {
    const RarityAlias& rarity = DataControl::HaeRarityAlias(look.rarity);
    tuotenimi->SetText(look.nimi);
    descriptionTeksti->SetText(look.description);
    descriptionTeksti->SetColor(look.rarity == Rarity::legendary ? rarity.vari : rarity.vari2Teksti);
    bonusExtrateksti->SetText(look.note);
    paakuva->SetSprite(look.kuva);
    paakuva->Object().SetScale(look.scale);
    tahtiUI->Object().SetActive(look.tahdet.has_value());
    if (look.tahdet) tahtiUI->InitTahdilla(5, *look.tahdet, true);

    const bool locked = !look.lock.empty();
    paakuva->tint = locked ? lukitunKuvanVari : Color{};
    lukittuObjektit->SetActive(locked);
    lukkoteksti->SetText(look.lock);
    ostaNappi->Object().SetActive(!locked && !look.owned);
    kaytaNappi->Object().SetActive(!locked && look.owned && !look.chosen);
    valitunJutut->SetActive(!locked && look.owned && look.chosen);
    hintaKuva->SetSprite(rarity.decotokenPikkukuva);
    hintateksti->SetText(Format(look.hinta));
}

// -- what the player does --

void LooksPageUI::Selaa(int step) {
    const int count = LookCount(nKategoria);
    nInd = (nInd + step + count) % count;
    Paivita();
}

void LooksPageUI::OnKayta() {
    Choose(nKategoria, nInd);
    Paivita();
}

void LooksPageUI::OnOsta() {
    if (ModalWindow::Instance()->IsOpen()) return;  // a second finger would buy it twice
    const Look look = GetLook(nKategoria, nInd);
    // The question outlasts the window.
    auto onBought = [this, category = nKategoria, bought = nInd] {
        Add(category, bought);
        Choose(category, bought);
        Paivita();
        MusicManager::PlaySoundNow("Osto_Kassakone");
    };
    KauppaYleiset::AloitaOsto(BuxTuote{look.rarity, look.nimi, look.hinta}, onBought, look.kuva);
}

void LooksPageUI::OnPreview() {
    Preview(nKategoria, nInd);
}
