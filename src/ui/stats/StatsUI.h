#pragma once

#include <vector>

#include "engine/data/Template.h"
#include "engine/routines/Routine.h"
#include "foundation/OnlyInScene.h"

class CategoryToggleUI;
class OreBookPlaneettaUIObj;
class OreBookUIObj;
class ScrollView;
class StatsUIObj;
class Text;
struct OreData;

// The window that tells the player what he has done: his statistics, with a star for each mark they pass, and the book
// of all that the mine has brought to light. It opens where there is something to claim.
class StatsUI : public OnlyInScene<StatsUI> {
public:
    void OnIkkunaAvattu(bool avattu);
    // What was claimed flies from there to the player's diamonds, and the next thing to claim comes into view.
    void GiveDiamonds(int diamonds, const GameObject& from);

private:
    // One part of the ore book.
    struct BookPage {
        Ref<GameObject> parent;
        Ref<Text> oreLkmteksti;
        std::vector<Ref<OreBookUIObj>> objt = {};
        FIELDS(parent, oreLkmteksti)
    };

    void Init();
    void AddToBook(BookPage& page, const OreData& ore);
    void AddPlanets();
    void PaivitaUI();
    static void ShowFound(const BookPage& page, int found, std::size_t all);
    Routine<> RefreshWhileOpen();
    void ChoosePage();
    void SnapToClaimable();

    Template<StatsUIObj> uiObj;
    Template<OreBookUIObj> oreUIObj;
    Template<OreBookPlaneettaUIObj> planetUIObj;
    Ref<GameObject> parentTr;
    Ref<ScrollView> statsScrollRect, orebookScrollRect;
    Ref<CategoryToggleUI> toggleHandler;
    BookPage ores, artifacts, specialOres, planets;
    FIELDS(uiObj, oreUIObj, planetUIObj, parentTr, statsScrollRect, orebookScrollRect, toggleHandler, ores, artifacts,
           specialOres, planets)

    std::vector<Ref<StatsUIObj>> uiObjs;  // made when first opened, as is the book
    std::vector<Ref<OreBookPlaneettaUIObj>> planetObjs;
    METHODS(OnIkkunaAvattu)
    COMPONENT(StatsUI, Component)
};
