#pragma once

#include <vector>

#include "engine/data/Template.h"
#include "foundation/OnlyInScene.h"

class RajahdeUIObj;

// The explosives beside the ore: a button, and the list that slides out of it, with one to tap for each kind that the
// player has. He sees it from his first explosive on, and only while he stands at the ore.
class RajahdeUI : public OnlyInScene<RajahdeUI> {
public:
    // Shows or hides all of it.
    void AvaaPaaobjekti(bool avataan);
    void AvaaUI(bool avataan);
    bool UILiukuvaAuki() const;
    void OnRajahdeUIPainettu() { AvaaUI(!UILiukuvaAuki()); }
    void OnAvaaKauppaPainettu();
    // An explosive would help.
    void AsetaHalytysobjektit(bool paalle);
    // Shows how many there are of each.
    void PaivitaUI();

private:
    void Init();

    Ref<GameObject> paaObjekti, liukuvaUI;
    Ref<GameObject> scrollTr;  // as wide as the kinds in it need
    Template<RajahdeUIObj> rajahdeUIObj;
    Ref<GameObject> parentTr;  // of the kinds
    std::vector<Ref<GameObject>> normiobjektit, halytysobjektit;
    FIELDS(paaObjekti, liukuvaUI, scrollTr, rajahdeUIObj, parentTr, normiobjektit, halytysobjektit)

    std::vector<Ref<RajahdeUIObj>> objt;  // one for each kind, in the order of the mine's data
    METHODS(OnRajahdeUIPainettu, OnAvaaKauppaPainettu)
    COMPONENT(RajahdeUI, Component)
};
