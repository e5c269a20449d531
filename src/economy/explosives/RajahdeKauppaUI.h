#pragma once

#include <vector>

#include "engine/data/Template.h"
#include "foundation/OnlyInScene.h"

class RajahdeKauppaUIObj;
struct Rajahde;

// The window that sells explosives for diamonds. One pack of dynamite and one of powder kegs a day are there for an
// advertisement.
class RajahdeKauppaUI : public OnlyInScene<RajahdeKauppaUI> {
public:
    void OnUIAvattu(bool avataan);
    void OstoTapahtuma(const Rajahde& explosive);

private:
    void Init();
    void PaivitaKauppa();

    Template<RajahdeKauppaUIObj> rajahdeUIObj;
    Ref<GameObject> parentTr;
    FIELDS(rajahdeUIObj, parentTr)

    std::vector<Ref<RajahdeKauppaUIObj>> rajahdeUIObjt;  // one for each kind, made when first opened
    METHODS(OnUIAvattu)
    COMPONENT(RajahdeKauppaUI, Component)
};
