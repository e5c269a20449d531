#pragma once

#include "core/InitPCComponent.h"
#include "engine/data/Template.h"
#include "ui/CustomWindow.h"

class Image;
class ParticleSystem;
class RotationAnimaatio;
class Text;
struct FlameMeterData;

// The flame gauge: whether the player's flames keep the mine from freezing, how many he has to spare, and how many more
// levels he can mine with them.
class TulimittariUI : public InitPCComponent {
public:
    void Init() override;
    void RefreshUI();
    void AsetaSetupilla(const FlameMeterData& meter);
    void OnMittariPainettu();
    // Until the player has looked at it.
    void StartGlowing() { hehkuobj->SetActive(true); }

    void OnCreate() override;

    // In degrees: a full gauge points to the right, an empty one to the left.
    static float OsoittimenKulmaProsentinMukaan(float pr);

private:
    void AsetaOsoitinKulmaan(float kulma);

    Ref<Text> tulimaara, lvlsEteneeTeksti;
    Ref<Image> muuttuvaImg;
    Ref<RotationAnimaatio> osoitinAnim;
    Ref<GameObject> liekkiIkoniObjt, jaaIkoniObjt, lvlsEteneeObj, hehkuobj;
    Ref<ParticleSystem> unfreezeAnimation;
    Color tulimaaraNormaaliVari, tulimaaraJaassaVari;
    Template<CustomWindow> avautuvaUI;
    FIELDS(tulimaara, lvlsEteneeTeksti, muuttuvaImg, osoitinAnim, liekkiIkoniObjt, jaaIkoniObjt, lvlsEteneeObj,
           hehkuobj, unfreezeAnimation, tulimaaraNormaaliVari, tulimaaraJaassaVari, avautuvaUI)

    bool wasFrozen = false;
    METHODS(OnMittariPainettu)
    COMPONENT(TulimittariUI, InitPCComponent)
};
