#pragma once

#include "foundation/OnlyInScene.h"
#include "ui/BackKeyHandler.h"

class ToimistoKerros;

// The window of the office. Its general view shows the office's level and what the next one brings; the view of a room
// shows what its people are at, or what they could begin with.
class ContractsUI : public OnlyInScene<ContractsUI>, public BackKeyHandler {
public:
    // -- what ContractControl asks for; the window itself is opened by UIControl::NaytaIkkuna --

    void AvaaYleisnakyma();
    void AvaaHuoneenIkkuna(Ref<ToimistoKerros> kerros);
    // The floor of the room that the player looked at last.
    Ref<ToimistoKerros> AvattuKerros() const { return avattuKerros; }
    // What is offered has changed in any way: drawn anew, one more, one less, or another duration.
    void AsetaSpawnaaUudetUIObjt();
    // What goes on in a room has changed.
    void PaivitaHuoneUI();

    void OnBackPainettu() override;

private:
    Ref<ToimistoKerros> avattuKerros;
    COMPONENT(ContractsUI, Component)
};
