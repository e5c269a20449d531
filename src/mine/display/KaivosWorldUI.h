#pragma once

#include "engine/numbers/BigDouble.h"
#include "foundation/objects/OnlyInScene.h"

class Boss;
class Image;
class OreStats;
class Text;
struct RarityAlias;

// What stands over the ore, in the street: its name, its level or rarity, and how much of it is left; or the button
// that calls the boss who blocks this level. The mine tells it, and also runs where nobody sees it.
class KaivosWorldUI : public OnlyInScene<KaivosWorldUI> {
public:
    // An ore has landed.
    static void AsetaBlockTiedot(const OreStats& stats, int level);
    // It was hit, maybe a hundred times in a frame.
    static void SetOreProgressUI(const OreStats& stats);
    // It broke; the next one isn't there yet.
    static void OnOreMined();
    // Whether a boss blocks this level, and whether the player fights him.
    static void SetBossUI(bool isBossLevel, bool isBossSpawned);
    // The fight begins.
    static void InitBoss(Boss& boss);
    // Something else taps the ore for the player.
    static void AsetaAutotapPanel(bool paalla);

    void OnLateUpdate() override;

private:
    void RefreshOre();
    void ShowBoss(bool isBossSpawned);
    void OnBossFallen();
    void ShowName(const OreStats& stats, int level);
    void ShowProgress();

    Ref<GameObject> oreProgressUI, autotapPanel, fightButton;
    Ref<Image> progressPalkki;
    Ref<Text> progressTeksti, blockNimiTeksti, blockLevelTeksti, blockRarityTeksti;
    Color vihreaVari, punainenVari, jaatymisvari{0.26f, 0.68f, 0.82f};
    float vaihtoPunaiseenPrJalkeen = 0.2f;  // of the ore
    FIELDS(oreProgressUI, autotapPanel, fightButton, progressPalkki, progressTeksti, blockNimiTeksti, blockLevelTeksti,
           blockRarityTeksti, vihreaVari, punainenVari, jaatymisvari, vaihtoPunaiseenPrJalkeen)

    const RarityAlias* nRarityAlias = nullptr;  // of an artifact
    BigDouble left, maximum;                    // of the ore, or of the ice around it
    bool isFrozen = false, isProgressShown = true;
    bool isOreThere = false, isBossThere = false;
    COMPONENT(KaivosWorldUI, Component)
};
