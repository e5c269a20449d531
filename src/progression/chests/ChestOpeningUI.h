#pragma once

#include <vector>

#include "engine/data/Template.h"
#include "engine/routines/Routine.h"
#include "foundation/objects/OnlyInScene.h"

class ChestOpeningChestUI;
class ChestOpeningRewardObj;
class ChestOpeningSummaryObj;
class FadeAnimaatio;
class Image;
class ScrollView;
class Text;
struct Chest;

// Where the player opens a chest: it covers the whole screen, and each tap brings out one reward, which is his at once.
// A tap while something moves only hurries it. In the end all that he got lies there together.
//
// Which chest comes next, ChestGenerator decides; one that is found inside another opens first.
class ChestOpeningUI : public OnlyInScene<ChestOpeningUI> {
public:
    void StartOpeningChest(const Chest& chest);
    // A tap anywhere.
    void OnChestPainettu();
    void LopetaUI();

private:
    void SetStartObjects();
    void PlayMusic();
    void Open();
    Routine<> GoOn();
    void KasitteleChest();
    void TakeNextReward();
    int ChestissaJaljella() const;
    void OnChestLopussa();
    Routine<> PaivitaLoppualue();
    void OnVoidaanLopettaa();

    Ref<Image> tausta;
    Ref<GameObject> chestNappiSpawnParentTr;
    Ref<Text> chestNimiteksti;
    Ref<FadeAnimaatio> nameFade;
    Ref<GameObject> palkintoAlue, palkintoParentTr;  // shown until all is out
    Template<ChestOpeningRewardObj> lootboxUIObj;
    Ref<GameObject> loppuAlue, loppuParentTr, lopetusNappi;  // shown then
    Ref<ScrollView> loppuLista;
    Template<ChestOpeningSummaryObj> loppuUIObj;
    FIELDS(tausta, chestNappiSpawnParentTr, chestNimiteksti, nameFade, palkintoAlue, palkintoParentTr, lootboxUIObj,
           loppuAlue, loppuParentTr, loppuLista, lopetusNappi, loppuUIObj)

    const Chest* currentChest = nullptr;  // it lies in the inventory
    Ref<ChestOpeningChestUI> chestNappi;
    Ref<ChestOpeningRewardObj> currentRewardObj;
    bool isOpen = false;  // the chest, to take out of it
    bool isChestFullyCollected = false;
    std::string musicName;

    METHODS(OnChestPainettu, LopetaUI)
    COMPONENT(ChestOpeningUI, Component)
};
