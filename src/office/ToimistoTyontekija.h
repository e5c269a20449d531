#pragma once

#include <string>

#include "world/people/Character.h"

// Somebody who sits at a desk of the office. There he types and reads as long as there is work, dozes when there is
// none, and celebrates when it has paid off.
class ToimistoTyontekija : public Character {
public:
    // By the folder of his pictures.
    void Palkkaa(std::string uudetKuvat);

    void Tyoskentele();
    void Lepaa();
    void Juhli();

private:
    void Kirjoita();
    void Lue();
    // Shows his pictures "rest-1", "rest-2" and on, again and again.
    void Tee(const char* mita, float valiaika);

    std::string kuvat;
    METHODS(Tyoskentele, Lepaa, Juhli)
    COMPONENT(ToimistoTyontekija, Character)
};
