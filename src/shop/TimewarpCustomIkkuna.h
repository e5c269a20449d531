#pragma once

#include <string>

#include "engine/routines/Routine.h"
#include "foundation/texts/LocalizedString.h"
#include "ui/CustomWindow.h"

class Image;
class PriceButton;
class Text;
struct TimewarpData;

// The time warp that the window is about, by its place among all, and what it is sold for.
struct TimewarpSetup {
    int ID = 0;
    int timanttihinta = 0;
    LocalizedString name;  // this and the next are for the game's makers
    std::string productID;
};

// Tells what a time warp would bring now, and uses it at once: one that the player has, or else one that he buys here.
// If that is less than he may think, it asks him first.
class TimewarpCustomIkkuna : public CustomWindow {
public:
    void ApplySetup(const TimewarpSetup& newSetup);
    Routine<> OnAloitaPainettu();

private:
    const TimewarpData& Timewarp() const;
    bool IsOwned() const;
    void Start();
    void ShowGain();

    Ref<GameObject> omistetutObjt;  // tells how many he has
    Ref<PriceButton> aloitaNappi;
    Ref<Image> kuva;
    Ref<Text> aikateksti, gainteksti, omistusmaarateksti;
    FIELDS(omistetutObjt, aloitaNappi, kuva, aikateksti, gainteksti, omistusmaarateksti)

    TimewarpSetup setup;
    METHODS(OnAloitaPainettu)
    COMPONENT(TimewarpCustomIkkuna, CustomWindow)
};
