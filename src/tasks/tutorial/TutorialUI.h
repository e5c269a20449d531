#pragma once

#include <string>

#include "engine/objects/GameObject.h"
#include "foundation/OnlyInScene.h"
#include "tasks/tutorial/TutorialData.h"

// What the tutorial puts over the screen: a speech bubble with who speaks, fingers that point at what to tap, and a dim
// film with an opening around it. Windows may point at something of their own, too.
class TutorialUI : public OnlyInScene<TutorialUI> {
public:
    // Shows the words of a step, and later its button to go on. That it ends by itself is the engine's business.
    void Aseta(const TutorialTapahtuma& tapahtuma);
    void AsetaTeksti(const std::string& teksti, bool puheanimaatio);
    void MoveSpeakerToSpot(TutorialUIPaikka spot);
    // The button to go on was tapped.
    void OnTutorialPainettu();
    // Takes away all fingers and openings.
    void OnKohtaSuoritettu();

    // -- fingers and openings: they end with the step, or with what they point at --

    // On a button or another part of the screen, so far from its middle.
    void SpawnSormi(Ref<GameObject> parentTr, Vector2 pos = {}, Vector2 scale = {1, 1},
                    bool poistaAiemmatSormet = true);
    // On something in the street.
    void SpawnSormiSprite(Ref<GameObject> parentTr, Vector2 localPos, Vector2 scale = {1, 1},
                          bool poistaAiemmatSormet = true);
    // Swipes, to the right unless the scale is mirrored.
    void SpawnSormiSwipeSprite(Ref<GameObject> parentTr, Vector2 localPos, Vector2 scale = {1, 1},
                               bool poistaAiemmatSormet = true);
    void PoistaSormet();
    // Its size is that of the opening: 0.045 to 0.13, or 0 for none.
    void SpawnReika(Ref<GameObject> parentTr, Vector2 koko, float opacity = 0.7f, Vector2 offset = {},
                    bool removePrevious = true);
    void ClearHoles();
    void AsetaNappiKimalle(Ref<GameObject> nappiObj, bool paalle);

private:
    METHODS(OnTutorialPainettu)
    COMPONENT(TutorialUI, Component)
};
