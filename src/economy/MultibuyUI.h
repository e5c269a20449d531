#pragma once

#include <vector>

#include "engine/data/Enum.h"
#include "engine/objects/Component.h"
#include "engine/objects/Event.h"

class Text;

// How many levels of an upgrade a shop offers at once: a number, all up to its next milestone or a quarter of the way
// there, or all that the player can pay.
ENUM(MultibuyCategory, x1 = 0, x10 = 1, Next = 20, Max = 21, TwentyFivePercentToNext = 25)

// The button by which the player chooses that. Each shop has one of its own, which offers what suits it.
class MultibuyUI : public Component {
public:
    MultibuyCategory selectedCategory = MultibuyCategory::x1;
    Event<MultibuyCategory> OnMultibuyKategoriaMuuttunut;

    // The next one, and after the last the first again.
    void OnNappiPainettu();
    // By its place in this button's row.
    void SetCategory(int ind);
    void SetCategory(MultibuyCategory category);

private:
    std::vector<MultibuyCategory> kategoriat;
    Ref<Text> merkkiteksti;
    FIELDS(kategoriat, merkkiteksti)

    int kategoriaInd = 0;
    METHODS(OnNappiPainettu)
    COMPONENT(MultibuyUI, Component)
};
