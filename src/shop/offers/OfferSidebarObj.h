#pragma once

#include <memory>
#include <string>

#include "core/InitPCComponent.h"

class Countdown;
class Image;
class Text;
struct Offer;

// The newest of the offers that stay in view: its picture beside the street, with the time that is left. A tap opens
// its window again.
class OfferSidebarObj : public InitPCComponent {
public:
    void Init() override;
    void OnButtonClicked();

private:
    void Refresh();

    Ref<GameObject> nappi;
    Ref<Image> offerkuva;
    Ref<Countdown> aikateksti;
    Ref<Text> valueText;  // only in events
    FIELDS(nappi, offerkuva, aikateksti, valueText)

    std::shared_ptr<Offer> offer;
    METHODS(OnButtonClicked)
    COMPONENT(OfferSidebarObj, InitPCComponent)
};
