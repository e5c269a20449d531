#include "tasks/tutorial/UusijuttuIlmoitus.h"

#include "core/PeliControl.h"
#include "core/save/SaveS.h"
#include "engine/data/Define.h"
#include "engine/objects/World.h"
#include "engine/ui/Button.h"

DEFINE_COMPONENT(UusijuttuIlmoitus)

void UusijuttuIlmoitus::OnStart() {
    // Whoever comes to an event knows it all from his own mine.
    if (PeliControl::IsEvent || (SaveS::HasKey(GetKey()) && !kiellaTuhoutuminenAlussa)) {
        Poista();
    } else if (Ref<Button> button = Object().GetAbove<Button>()) {
        button->onClick.Add(this, &UusijuttuIlmoitus::OnUusijuttuPainettu);
    }
}

void UusijuttuIlmoitus::OnUusijuttuPainettu() {
    SaveS::SetKey(GetKey(), 1);
    Poista();
}

void UusijuttuIlmoitus::Poista() {
    World::Destroy(&Object());
}
