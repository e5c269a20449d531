#include "world/people/Mielenosoitus.h"

#include "core/DataContainer.h"
#include "core/DataControl.h"
#include "engine/data/Define.h"
#include "engine/objects/World.h"
#include "foundation/lists/RandomPicks.h"
#include "world/people/Mielenosoittaja.h"

DEFINE_COMPONENT(Mielenosoitus)

void Mielenosoitus::Init(int mielenosoittajaCount) {
    SpawnMielenosoitus(mielenosoittajaCount);
    OnMielenosoitusKommentti();
}

void Mielenosoitus::SpawnMielenosoitus(int mielenosoittajaCount) {
    const DataContainer& data = DataControl::Data();
    const int signs = MinMaxInt(2, 4).RandomRealValue();
    const std::vector kyltit = GetRandomUniques(data.mielenosoituskyltit, signs);
    std::vector<int> looks(data.protesters.size()), places(mielenosoittajaCount);
    SetValues(looks, 0, 1);
    Shuffle(looks);
    // Side by side, so that everybody can be seen, and the signs anywhere among them.
    SetValues(places, 0, 1);
    Shuffle(places);
    const float room = (spawnRajat.max.x - spawnRajat.min.x) / mielenosoittajaCount;
    for (int i = 0; i < mielenosoittajaCount; ++i) {
        const float x = spawnRajat.min.x + room * (places[i] + Random::Range(0.35f, 0.65f));
        Ref<Mielenosoittaja> uusi = mielenosoittajaObj.MakeAt({x, spawnRajat.RandomValue().y}, &Object());
        uusi->parentMielenosoitus = this;
        uusi->Init();
        uusi->SetCustomizationsByIndex(looks.at(i % looks.size()));
        if (BoolFromChance(0.5f)) uusi->Object().SetScale({-1, 1});
        uusi->AsetaKyltti(i < signs);
        if (i < signs) uusi->AsetaKyltti(kyltit[i]);
        mielenosoittajat.push_back(uusi);
    }
}

void Mielenosoitus::OnMielenosoitusKommentti() {
    GetRandom(mielenosoittajat)->TalkFromDialogRandom();
    CallLater(&Mielenosoitus::OnMielenosoitusKommentti, Random::Range(5.0f, 10.0f));
}

void Mielenosoitus::OnMielenosoittajaPainettu() {
    if (std::exchange(poistetaan, true)) return;
    CancelCall(&Mielenosoitus::OnMielenosoitusKommentti);
    for (const Ref<Mielenosoittaja>& protester : mielenosoittajat) {
        protester->HeitaPois();
        protester->CryOut("AAAAAAAAAAA", 4);
    }
    mielenosoittajat.clear();
    CallLater(&Mielenosoitus::PoistaMielenosoitus, 5);
}

void Mielenosoitus::PoistaMielenosoitus() {
    World::Destroy(&Object());
}
