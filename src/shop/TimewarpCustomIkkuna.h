#pragma once

#include <string>

#include "ui/CustomWindow.h"

class Text;
struct TimewarpData;

// The time warp that the window is about, by its place among all, and what it is sold for.
struct TimewarpSetup {
    int ID = 0;
    int timanttihinta = 0;
    std::string name, productID;  // for the game's makers
};

// Tells what a time warp would bring now, and uses it at once: one that the player has, or else one that he buys here.
class TimewarpCustomIkkuna : public CustomWindow {
public:
    void ApplySetup(const TimewarpSetup& newSetup);
    void OnAloitaPainettu();

private:
    const TimewarpData& Timewarp() const;
    bool IsOwned() const;

    std::vector<Ref<GameObject>> voidaanKayttaaObjektit, voidaanOstaaObjektit;
    Ref<Text> aikateksti, gainteksti, omistusmaarateksti, timanttihintateksti;
    FIELDS(voidaanKayttaaObjektit, voidaanOstaaObjektit, aikateksti, gainteksti, omistusmaarateksti,
           timanttihintateksti)

    TimewarpSetup setup;
    METHODS(OnAloitaPainettu)
    COMPONENT(TimewarpCustomIkkuna, CustomWindow)
};
