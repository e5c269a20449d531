#pragma once

#include "shop/OstoUIObj.h"

class Image;
struct OstoOikeaTimantti;

// A pack of diamonds. Whoever buys it for the first time gets twice as many.
class OstoUIObjDiamonds : public OstoUIObjOikeaOsto {
public:
    void Init(const OstoOikeaTimantti& newPack);

private:
    void PaivitaMaara();

    Ref<Text> maara;
    Ref<Image> kuva;
    FIELDS(maara, kuva)

    const OstoOikeaTimantti* pack = nullptr;
    COMPONENT(OstoUIObjDiamonds, OstoUIObjOikeaOsto)
};
