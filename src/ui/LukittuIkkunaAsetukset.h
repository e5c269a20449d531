#pragma once

#include "engine/data/Enum.h"
#include "engine/data/Fields.h"
#include "engine/objects/GameObject.h"

class Button;
class LukitusObj;

ENUM(LockedState, Open, Locked, Off)

// The lock of a window, or of something else that a button leads to.
class LukittuIkkunaAsetukset {
public:
    std::string customTag;  // finds locks that belong to no window
    Ref<Button> lukittavaNappi;

    LockedState Tila() const { return tila; }
    // Locked, a plain button stays but does nothing; off, it isn't there.
    void AsetaLukittu(LockedState uusiTila);

private:
    LockedState tila = LockedState::Open;
    Ref<LukitusObj> lukitusScript;  // shows the lock in place of the plain button, if there is one

    FIELDS(customTag, tila, lukittavaNappi, lukitusScript)
};
