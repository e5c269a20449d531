#pragma once

#include "engine/objects/Event.h"
#include "ui/LukittuIkkunaAsetukset.h"

enum class WindowType : int;

// One of the scene's windows: what it is, what gives way to it, and how it opens.
struct UIIkkunaAlias {
    WindowType windowType{};
    Ref<GameObject> paaObjekti;  // the window itself; none while it is still to be built

    // -- hidden while it is open --
    bool muutPanelPois = true;
    bool rajahdePanelPois = true;
    bool oikeaPalkkiUIPois = true;
    bool taskPanelPois = true;
    bool hideHeatMeter = false;
    bool nakymaPanelPois = false;
    bool swipeObjektitPois = false;
    bool ylimaaraisetObjektitPois = false;

    bool suljeIkkunatJosAuki = false;       // takes the place of the window that is open,
    bool allowStackSystem = false;          // or lies on it, which comes back afterwards
    bool siirraKameraAvatessaPois = false;  // covers the whole world, so that nobody has to draw it
    LukittuIkkunaAsetukset lukittuSetup;
    Event<bool> onIkkunaTilaMuuttunut;

    bool auki = false;

    FIELDS(windowType, paaObjekti, muutPanelPois, rajahdePanelPois, oikeaPalkkiUIPois, taskPanelPois, hideHeatMeter,
           nakymaPanelPois, swipeObjektitPois, ylimaaraisetObjektitPois, suljeIkkunatJosAuki, allowStackSystem,
           siirraKameraAvatessaPois, lukittuSetup, onIkkunaTilaMuuttunut)
};
