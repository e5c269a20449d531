#pragma once

#include <memory>
#include <string>
#include <vector>

#include "foundation/OnlyInScene.h"
#include "foundation/Unbuilt.h"

class PowerupHahmo;
class Timer;
class ToimistoKerros;
enum class OfficeCustomizationCategory;
struct AutominerSkin;
struct RewardHolder;

// The company's headquarters at the end of the street: a ruin until the player has it repaired, then one floor upon the
// other. It shows what the controller of contracts decides, and wears what the player has chosen for it in the shop for
// looks. There is none in events.
class Toimisto : public OnlyInScene<Toimisto> {
public:
    void Init();
    // The croupier stands there once the player has his card.
    void PaivitaPowerupHahmo();

    // -- floors --

    // Builds what is missing of that many, and puts the roof on top.
    void SpawnaaKerroksia(int /*spawnattavatKerrokset*/) { UNBUILT; }
    const std::vector<Ref<ToimistoKerros>>& Kerrokset() const { return kerrokset; }
    // None while there are no floors.
    Ref<ToimistoKerros> HaeEkaKerros() const;

    // -- the repair --

    bool OnkoVaraaKorjata() const {
        UNBUILT;
        return false;
    }
    void OnKorjaaToimistoNappiPainettu() { UNBUILT; }

    // -- what its front tells: the office's level, the next recruit, the employees --

    void PaivitaLevelPalkki() { UNBUILT; }
    void AloitaLevelPalkkiAnimaatio() { UNBUILT; }
    // Fills within so many seconds, while the one at the door is looked through.
    void AloitaRekrypalkki(float /*kesto*/) { UNBUILT; }
    void LopetaRekrypalkki() { UNBUILT; }
    void PaivitaWorkerteksti() { UNBUILT; }
    // The finger that points at a level waiting to be claimed.
    void AsetaLevelupSormi(bool /*nakyvissa*/) { UNBUILT; }
    // The office's button at the side of the screen.
    void OnToimistoNotificationPainettu() { UNBUILT; }

    // -- looks: a product of one of the catalogue's categories, by their places in it --

    // The IDs of the chosen products, one for each category; empty where none is.
    const std::vector<std::string>& NykyisetValinnat() const { return nykyisetValinnat; }
    std::string HaeValinta(int kategoria) const { return nykyisetValinnat.at(kategoria); }
    std::string HaeValinta(OfficeCustomizationCategory) const {
        UNBUILT;
        return {};
    }
    int HaeValinnanIndeksi(int) const {
        UNBUILT;
        return 0;
    }
    // Shows it, and chooses it too unless that is a `preview`.
    void VaihdaTuote(int /*kategoria*/, int /*ind*/, bool /*preview*/ = false) { UNBUILT; }

    // Shows a product or a look before it is bought, through a camera of its own; and ends that.
    void AsetaPreviewCam(bool, int, int = 0) { UNBUILT; }
    void AsetaSkinsPreviewCam(bool, const AutominerSkin&) { UNBUILT; }
    bool PreviewPaalla() const { return previewPaalla; }

    // -- the car game --

    // The player's car before the office was tapped.
    void OnAutoPainettu() { UNBUILT; }
    bool VoidaankoAloittaaAutopeliChallenge() const {
        UNBUILT;
        return false;
    }
    // Whoever pays for it, by an advertisement or diamonds, may drive although the car still cools down.
    void AloitaAutopeli(bool /*aloitettuVideosta*/ = false) { UNBUILT; }
    void SkipAutopeliTimer() { UNBUILT; }
    void OnAutopeliLopetettu(const std::vector<RewardHolder>&) { UNBUILT; }
    bool AutoPeliPaalla() const { return autoPeliPaalla; }
    // Until the car may be driven again; none if there was no drive yet.
    const std::shared_ptr<Timer>& AutopeliTimer() const { return autopeliTimer; }

    Ref<GameObject> statsTauluUI;  // the board with the statistics

private:
    Ref<PowerupHahmo> powerupKorttihahmoObj;
    FIELDS(statsTauluUI, powerupKorttihahmoObj)

    std::vector<Ref<ToimistoKerros>> kerrokset;
    std::vector<std::string> nykyisetValinnat;
    std::shared_ptr<Timer> autopeliTimer;
    bool previewPaalla = false, autoPeliPaalla = false;
    COMPONENT(Toimisto, Component)
};
