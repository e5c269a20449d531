#pragma once

#include <vector>

#include "economy/boosts/BoostTyyppiData.h"
#include "engine/routines/Routine.h"
#include "world/people/CharacterAlias.h"
#include "world/visitors/MineVisitor.h"

class ImageFilledAnimaatio;

// The boost guy. He walks up to the mine and has something that makes it faster for a while, for whoever watches an
// advertisement. He waits until the player comes by; then his time begins to run, and he leaves at its end.
class BoostUkko : public MineVisitor {
public:
    void InitBoostUkko(bool nopeutettuKavelynopeus, int edustapaikka);

    // Until the player has answered him, or lets him wait too long.
    bool IsWaiting() const { return isWaiting; }
    // The player taps what he has over his head.
    void OnNaytaTarjousUIPainettu();
    void OnTarjousVastattu(bool katsotaanVideo);

protected:
    void SetRandomCustomizations() override { Wear(look); }
    void OnArrived() override;

private:
    Routine<> AloitaUkonOdotus();
    bool IsPlayerLookingAtHim() const;
    void StopWaiting();

    CharacterAlias look;
    Ref<GameObject> ilmoitusObjt;   // over his head while he waits
    Ref<GameObject> loppuAnimObjt;  // and how long he still does
    Ref<ImageFilledAnimaatio> loppuanimaatio;
    // What he says on leaving.
    std::vector<LocalizedString> dialogiBoostSaatu, dialogiBoostiaEiOtettu;
    FIELDS(look, ilmoitusObjt, loppuAnimObjt, loppuanimaatio, dialogiBoostSaatu, dialogiBoostiaEiOtettu)

    bool isWaiting = false;
    RoutineHandle ukonOdotus;
    METHODS(OnNaytaTarjousUIPainettu)
    COMPONENT(BoostUkko, MineVisitor)
};
