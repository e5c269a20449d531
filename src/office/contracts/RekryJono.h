#pragma once

#include <vector>

#include "engine/data/Template.h"
#include "engine/objects/Component.h"
#include "engine/routines/Routine.h"

class ToimistoHahmo;

// The queue at the office's door while people are wanted. It moves up as fast as they are found: who stands at the door
// is x-rayed and let in, and somebody else joins it at its end. Nobody is hired here: that is ContractControl's
// business.
class RekryJono : public Component {
public:
    // More people are wanted. Who is at the door already comes in at once.
    void Avaa();
    // Nobody is wanted any more, and they all go home.
    void Sulje();

    // None if nobody waits.
    Ref<ToimistoHahmo> OviHahmo() const;
    void Puhu();
    // One of the first ever to queue there wonders what for.
    void AskWhatFor();

private:
    void SpawnRekryHahmo();
    void PaivitaLiikkumispaikat();
    void OnLiikkuminenPaadyssa();
    bool VoidaankoLaittaaSisaan() const;
    Routine<> OtaSisaanAnim();
    void HahmoSisaan();

    Template<ToimistoHahmo> toimistoHahmoObj{"people/JobSeeker"};
    Vector2 toimistonovipiste;  // the door
    FIELDS(toimistoHahmoObj, toimistonovipiste)

    std::vector<Ref<ToimistoHahmo>> rekryhahmot;  // the first at the door
    RoutineHandle intake;
    COMPONENT(RekryJono, Component)
};
