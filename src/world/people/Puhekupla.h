#pragma once

#include <deque>
#include <string>

#include "animation/FadeAnimaatio.h"
#include "engine/objects/Component.h"
#include "engine/routines/Routine.h"
#include "engine/ui/Text.h"
#include "foundation/numbers/MinMax.h"

// A speech bubble. What somebody says while he is still speaking waits until that is done. It leans towards the middle
// of the spot where he stands, so that the player can read all of it.
class Puhekupla : public Component {
public:
    // For so many seconds. Who cries out doesn't wait until he has spoken, nor until others have.
    void Kaynnista(const std::string& teksti, float kesto, bool isCry = false);
    void AsetaPaikat();
    bool Puhutaan() const { return !puheJono.empty(); }
    // What the player sees around a point of the street, or would see if he looked there: from its left to its right
    // end.
    static MinMax ViewAround(float x);

    void OnDisable() override;

private:
    struct PuheAsetukset {
        std::string paaviesti;
        float kesto = 0;
        bool isCry = false;
    };
    Routine<> PuhuJono();

    Ref<GameObject> worldCanvasObj;
    Ref<FadeAnimaatio> kuplaFadeAnim;
    Ref<GameObject> kuplaTr;
    Ref<Text> paateksti;
    Ref<GameObject> parentMainObj;  // he who speaks; it turns round with him
    FIELDS(worldCanvasObj, kuplaFadeAnim, kuplaTr, paateksti, parentMainObj)

    std::deque<PuheAsetukset> puheJono;
    RoutineHandle talking;
    COMPONENT(Puhekupla, Component)
};
