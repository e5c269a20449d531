#include "economy/explosives/RajahdeUIObj.h"

#include "economy/explosives/RajahdeUI.h"
#include "engine/data/Define.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "foundation/texts/FormatExtensions.h"
#include "mine/data/Rajahde.h"

DEFINE_COMPONENT(RajahdeUIObj)

void RajahdeUIObj::Init(const Rajahde& explosive) {
    rajahde = &explosive;
    kuva->SetSprite(explosive.kuva);
    kaytaNappi->onClick.Add(this, &RajahdeUIObj::Use);
}

void RajahdeUIObj::Paivita(int count, bool waitsForOre) {
    Object().SetActive(count > 0);
    kaytaNappi->SetInteractable(!waitsForOre);
    if (count > 0) maara->SetText(MuotoileLuku(count));
}

void RajahdeUIObj::Use() {
    RajahdeUI::Instance()->Throw(*rajahde);
}
