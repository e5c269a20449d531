#pragma once

#include <memory>
#include <vector>

#include "engine/data/Template.h"
#include "engine/routines/Routine.h"
#include "foundation/objects/OnlyInScene.h"
#include "ui/BackKeyHandler.h"

class ArvottuContract;
class ContractUIObj;
class ContractValintaUI;
class Countdown;
class HuoneenContractUI;
class KerrosNappiUI;
class PriceButton;
class ScrollView;
class Text;
class ToimistoKerros;
class ToimistoLevelPalkki;
class ToimistoLevelUI;

// The window of the office. Its general view shows the office's level and what the next one brings; the view of a room
// shows what its people are at, and what they could begin with: first the ways to find new people, then the contracts.
class ContractsUI : public OnlyInScene<ContractsUI>, public BackKeyHandler {
public:
    // -- what ContractControl asks for; the window itself is opened by UIControl::NaytaIkkuna --

    void AvaaYleisnakyma();
    void AvaaHuoneenIkkuna(Ref<ToimistoKerros> kerros);
    // The floor of the room that the player looked at last.
    Ref<ToimistoKerros> AvattuKerros() const { return avattuKerros; }
    // What is offered has changed in any way: drawn anew, one more, one less, or another duration.
    void AsetaSpawnaaUudetUIObjt();
    // What goes on in a room has changed.
    void PaivitaHuoneUI();

    // -- what the player does --

    void OnUIAvattu(bool avaa);
    // He wants to begin with it: he is asked, or sees it in detail.
    void OnContractPainettu(std::shared_ptr<ArvottuContract> offer);
    // The room begins with it, if it still can; then he sees it at work.
    void AloitaContract(std::shared_ptr<ArvottuContract> offer);
    void OnBackPainettu() override;

    void OnStart() override;
    void OnEnable() override;

private:
    enum ContractsUINakymat { yleinen, huone };
    void AsetaNakyma(ContractsUINakymat nakyma);
    Routine<> NaytaAjat();
    void Paivita();

    std::vector<std::shared_ptr<ArvottuContract>> Offers() const;
    void SpawnaaContractUIObjt();
    void AddRow(const Template<ContractUIObj>& look, Ref<GameObject> parent, std::shared_ptr<ArvottuContract> offer);
    void PaivitaKerrosNapit();
    void PaivitaRekryt();
    void PaivitaContractit();

    void OnOstettavaRekryPainettu();
    void OnVideoRekryPainettu();
    void OnRefreshNappiPainettu();
    void OnHuonenakymaLevelPainettu();
    void AsetaContentRekryjenKohtaan();
    void AsetaContentContractienKohtaan();

    std::vector<Ref<GameObject>> nakymaObjs;  // one for each view
    Ref<ToimistoLevelUI> yleisnakyma;

    // The room: the office's level and people, its floors, what this one is at.
    Ref<ToimistoLevelPalkki> levelpalkki;
    Ref<Text> workermaarateksti, floorNroteksti;
    Ref<GameObject> kerrosnapit;
    Template<KerrosNappiUI> kerrosnappiObj;
    Ref<HuoneenContractUI> huoneenContract;

    // The list of what it could do.
    Ref<ScrollView> huoneScrollRect;
    Template<ContractUIObj> contractUIObj, rekryUIObj, rekryGoldenUIObj;
    Ref<GameObject> rekryContractObjParent, contractObjParent;
    Ref<GameObject> rekryTitleObj, rekryVideoObj;  // one in the place of the other
    Ref<Text> rekryRefreshVideosLeft;
    Ref<GameObject> ostettavaRekryObj;  // one more way to find people, for diamonds
    Ref<PriceButton> ostettavanNappi;
    Ref<GameObject> contractTitleObj;
    Ref<PriceButton> refreshNappi;
    Ref<Countdown> uudetContractitaikateksti;
    Ref<Text> nextSlotUnlockteksti;

    Ref<ContractValintaUI> valintaUI;
    Ref<GameObject> rewardPanels;  // above the title
    FIELDS(nakymaObjs, yleisnakyma, levelpalkki, workermaarateksti, floorNroteksti, kerrosnapit, kerrosnappiObj,
           huoneenContract, huoneScrollRect, contractUIObj, rekryUIObj, rekryGoldenUIObj, rekryContractObjParent,
           contractObjParent, rekryTitleObj, rekryVideoObj, rekryRefreshVideosLeft, ostettavaRekryObj, ostettavanNappi,
           contractTitleObj, refreshNappi, uudetContractitaikateksti, nextSlotUnlockteksti, valintaUI, rewardPanels)

    ContractsUINakymat uiNakyma = yleinen;
    Ref<ToimistoKerros> avattuKerros;
    std::vector<Ref<ContractUIObj>> uiObjs;
    std::vector<Ref<KerrosNappiUI>> kerrokset;
    bool spawnaaUudetUIObjt = true;  // what is offered isn't what the rows show
    METHODS(OnUIAvattu, OnOstettavaRekryPainettu, OnVideoRekryPainettu, OnRefreshNappiPainettu,
            OnHuonenakymaLevelPainettu, AsetaContentRekryjenKohtaan, AsetaContentContractienKohtaan)
    COMPONENT(ContractsUI, Component)
};
