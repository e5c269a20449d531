#include "economy/RajahdeUI.h"

#include "engine/data/Define.h"
#include "foundation/Unbuilt.h"

DEFINE_COMPONENT(RajahdeUI)

void RajahdeUI::AvaaPaaobjekti(bool) {
    UNBUILT;
}

void RajahdeUI::AvaaUI(bool) {
    UNBUILT;
}

bool RajahdeUI::UILiukuvaAuki() const {
    UNBUILT;
    return false;
}

void RajahdeUI::AsetaHalytysobjektit(bool) {
    UNBUILT;
}

void RajahdeUI::PaivitaUI() {
    UNBUILT;
}
