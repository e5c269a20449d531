#pragma once

#include "engine/objects/Component.h"

class PriceButton;
class Text;
struct Osto;
struct OstoOikea;
struct OstoPeli;

// Something on the shop's shelves, with the button that sells it. Each kind is sold in its own way.
class OstoUIObj : public Component {
protected:
    void Init(const Osto& osto);
    virtual void OnOstoPainettu() = 0;

    Ref<Text> nimi;  // where its picture doesn't say it all
    Ref<PriceButton> ostoNappi;
    FIELDS(nimi, ostoNappi)
    COMPONENT(OstoUIObj, Component)
};

// It is sold for real money.
class OstoUIObjOikeaOsto : public OstoUIObj {
protected:
    void Init(const OstoOikea& osto);
    void OnOstoPainettu() override;

private:
    void AsetaHinta();

    const OstoOikea* osto = nullptr;
    COMPONENT(OstoUIObjOikeaOsto, OstoUIObj)
};

// It is sold for diamonds.
class OstoUIObjPeliosto : public OstoUIObj {
protected:
    void Init(const OstoPeli& osto);

private:
    COMPONENT(OstoUIObjPeliosto, OstoUIObj)
};
