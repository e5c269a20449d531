#pragma once

#include "engine/objects/Component.h"
#include "foundation/texts/LocalizedString.h"

class Animaatio;
class GalaxyPreviewUI;
class Image;
class Text;
struct GalaxyMilestoneData;

// The space view's other half: the galaxy that comes next, with the brains that wait there, or what is still missing on
// the way. Below it, the next milestone of the player's journey through the galaxies can be claimed.
class GalaxyViewUI : public Component {
public:
    void Nayta(bool shown);
    // Says no if it wasn't open.
    bool SuljeGalaksiIkkuna();

    void OnGalaksiPainettu();
    void OnOtaGalaksiNappiPainettu();
    void OnInfoGalaksiPainettu();
    void OnClaimGMilestonePainettu();

private:
    void Init();
    void PaivitaGalaksijutut();
    void PaivitaMilestoneObjt();
    void OnMineLevelsUp(int levels);
    void AvaaGalaksiIkkuna(bool avaa);

    Ref<Animaatio> galaksiFadeAnim;
    Ref<GameObject> gainObj;  // shown once there is something to gain
    Ref<Text> galaxySaatavaBrainsteksti, galaxyUusiProfitteksti, galaksiUnlockProgressTeksti;
    Ref<GameObject> galaxyAvattuJutut, galaxyLukittuJutut;  // one in the place of the other
    Ref<GalaxyPreviewUI> galaksiIkkunaUI;
    LocalizedString galaxyResetInfo;
    // The next milestone.
    Ref<GameObject> gMilestoneObjt, gMilestoneClaimObjt, gMilestoneLukkoObj;
    Ref<Text> gMilestoneProgressteksti;
    Ref<Image> gMilestoneProgressBar, gMilestoneKuva;
    FIELDS(galaksiFadeAnim, gainObj, galaxySaatavaBrainsteksti, galaxyUusiProfitteksti, galaksiUnlockProgressTeksti,
           galaxyAvattuJutut, galaxyLukittuJutut, galaksiIkkunaUI, galaxyResetInfo, gMilestoneObjt, gMilestoneClaimObjt,
           gMilestoneLukkoObj, gMilestoneProgressteksti, gMilestoneProgressBar, gMilestoneKuva)

    bool inited = false;
    const GalaxyMilestoneData* seuraavaGMilestone = nullptr;
    METHODS(OnGalaksiPainettu, OnOtaGalaksiNappiPainettu, OnClaimGMilestonePainettu, SuljeGalaksiIkkuna)
    COMPONENT(GalaxyViewUI, Component)
};
