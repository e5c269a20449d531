#pragma once

#include "shop/OstoUIObj.h"

class Image;
struct OstoTimewarp;

// A time warp, with what it would bring now. Whoever has some uses those here.
class OstoUIObjTimewarp : public OstoUIObjPeliosto {
public:
    void Init(const OstoTimewarp& newOsto);

    void OnLateUpdate() override;

private:
    void OnOstoPainettu() override;
    void Paivita();
    int Owned() const;

    Ref<Text> maarateksti, aikateksti, gainteksti;
    Ref<Image> kuva;
    FIELDS(maarateksti, aikateksti, gainteksti, kuva)

    const OstoTimewarp* osto = nullptr;
    int shownOwned = -1;
    bool isGainShown = false;
    COMPONENT(OstoUIObjTimewarp, OstoUIObjPeliosto)
};
