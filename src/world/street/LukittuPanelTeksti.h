#pragma once

#include "engine/data/Enum.h"
#include "engine/objects/Component.h"

class Text;

ENUM(LockedPanelType, ParkingLot, OfficeView)

// Tells on the fence before a locked part of the street where it opens.
class LukittuPanelTeksti : public Component {
public:
    void OnStart() override;

private:
    void Write();

    Ref<Text> unlockedteksti;
    LockedPanelType type = LockedPanelType::ParkingLot;

    FIELDS(unlockedteksti, type)
    COMPONENT(LukittuPanelTeksti, Component)
};
