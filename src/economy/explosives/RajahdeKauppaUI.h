#pragma once

#include <vector>

#include "engine/data/Template.h"
#include "foundation/OnlyInScene.h"

class RajahdeKauppaUIObj;
struct Rajahde;

// The window that sells explosives for diamonds.
class RajahdeKauppaUI : public OnlyInScene<RajahdeKauppaUI> {
public:
    void OnUIAvattu(bool avataan);
    void OstoTapahtuma(const Rajahde& explosive);

private:
    void Init();

    Template<RajahdeKauppaUIObj> rajahdeUIObj;
    Ref<GameObject> parentTr;
    FIELDS(rajahdeUIObj, parentTr)

    std::vector<Ref<RajahdeKauppaUIObj>> rajahdeUIObjt;  // one for each kind, made when first opened
    METHODS(OnUIAvattu)
    COMPONENT(RajahdeKauppaUI, Component)
};
