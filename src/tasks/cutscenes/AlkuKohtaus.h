#pragma once

#include "engine/objects/Component.h"
#include "engine/routines/Routine.h"

class Animaatio;
class FadeAnimaatio;
class KirjoitusAnimaatio;

// The night on which the last chief left the company: first its house is seen in a storm, and in the middle of the talk
// he tries out his new chair.
class AlkuKohtaus : public Component {
public:
    // He presses the red button.
    void AloitaUkkoLentaa() { StartRoutine(UkkoLentaa()); }

    void OnStart() override;

private:
    Routine<> ToimistoAlku();
    Routine<> UkkoLentaa();

    Ref<GameObject> talo, huone, lento;  // the house, the room in it, the sky: one is seen at a time
    Ref<KirjoitusAnimaatio> toimistoAlkukirjoitusAnim;
    Ref<Animaatio> zoomAnim, lentavaCEO;  // to the chief's face; on his chair
    Ref<FadeAnimaatio> fadeMustaAnim, fadeValkoAnim;
    Ref<GameObject> ceo, hajonnutIkkuna;
    FIELDS(talo, huone, lento, toimistoAlkukirjoitusAnim, zoomAnim, lentavaCEO, fadeMustaAnim, fadeValkoAnim, ceo,
           hajonnutIkkuna)
    METHODS(AloitaUkkoLentaa)
    COMPONENT(AlkuKohtaus, Component)
};
