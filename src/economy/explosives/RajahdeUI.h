#pragma once

#include <vector>

#include "engine/data/Template.h"
#include "foundation/objects/OnlyInScene.h"

class RajahdeUIObj;
struct Rajahde;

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

    // At the ore, or, while the cart still brings it, as soon as it lies there. Until then it is the player's, and if
    // he has turned away by then, it stays his.
    void Throw(const Rajahde& explosive);
    void OnOreOnGround();

private:
    void Init();

    Ref<GameObject> paaObjekti, liukuvaUI;
    Ref<GameObject> scrollTr;  // as wide as the kinds in it need
    Template<RajahdeUIObj> rajahdeUIObj;
    Ref<GameObject> parentTr;  // of the kinds
    std::vector<Ref<GameObject>> normiobjektit, halytysobjektit;
    FIELDS(paaObjekti, liukuvaUI, scrollTr, rajahdeUIObj, parentTr, normiobjektit, halytysobjektit)

    std::vector<Ref<RajahdeUIObj>> objt;  // one for each kind, in the order of the mine's data
    const Rajahde* waitsForOre = nullptr;
    METHODS(OnRajahdeUIPainettu, OnAvaaKauppaPainettu)
    COMPONENT(RajahdeUI, Component)
};
