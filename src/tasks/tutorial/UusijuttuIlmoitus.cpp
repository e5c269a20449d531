#include "tasks/tutorial/UusijuttuIlmoitus.h"

#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "core/WindowType.h"
#include "core/save/SaveS.h"
#include "engine/data/Define.h"
#include "engine/objects/World.h"
#include "engine/ui/Button.h"
#include "ui/BadgeCalls.h"

DEFINE_COMPONENT(UusijuttuIlmoitus)

void UusijuttuIlmoitus::OnStart() {
    // Whoever comes to an event knows it all from his own mine.
    if (PeliControl::IsEvent || (SaveS::HasKey(GetKey()) && !kiellaTuhoutuminenAlussa)) {
        Poista();
        return;
    }
    if (Ref<Button> button = Object().GetAbove<Button>())
        button->onClick.Add(this, &UusijuttuIlmoitus::OnUusijuttuPainettu);
    if (Ref<BadgeCalls> calls = Object().GetAbove<BadgeCalls>()) {
        calls->AddNews(*this);
        Object().SetActive(false);
    }
}

void UusijuttuIlmoitus::OnUusijuttuPainettu() {
    SaveS::SetKey(GetKey(), 1);
    Poista();
}

bool UusijuttuIlmoitus::IsOpen() const {
    return ikkuna != WindowType::nothing && DataControl::PC().windowState == ikkuna;
}

void UusijuttuIlmoitus::Poista() {
    World::Destroy(&Object());
}
