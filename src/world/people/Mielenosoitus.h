#pragma once

#include <vector>

#include "engine/data/Template.h"
#include "engine/objects/Component.h"
#include "foundation/numbers/MinMax.h"

class Mielenosoittaja;

// A protest: some people before the office, who find it too hot here, and say so. They stay until the player taps one
// of them; then they all leave, by air.
class Mielenosoitus : public Component {
public:
    void Init(int mielenosoittajaCount);
    void OnMielenosoittajaPainettu();

private:
    void SpawnMielenosoitus(int mielenosoittajaCount);
    void OnMielenosoitusKommentti();
    void PoistaMielenosoitus();

    Template<Mielenosoittaja> mielenosoittajaObj;
    MinMaxVector2 spawnRajat;  // where they stand
    FIELDS(mielenosoittajaObj, spawnRajat)

    std::vector<Ref<Mielenosoittaja>> mielenosoittajat;
    bool poistetaan = false;
    METHODS(OnMielenosoittajaPainettu)
    COMPONENT(Mielenosoitus, Component)
};
