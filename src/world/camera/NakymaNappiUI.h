#pragma once

#include <vector>

#include "core/Paikkatilat.h"
#include "engine/data/Asset.h"
#include "engine/objects/Component.h"
#include "engine/render/Sprite.h"
#include "foundation/texts/LocalizedString.h"

class Image;
class Text;

// The button that leads from the street to the planet's map, and back. In the street icicles hang from it
// while the mine is frozen, since the flames come from there.
class NakymaNappiUI : public Component {
public:
    // A step of the game's start-up.
    void Init();
    void OnNappiPainettu();
    // The player is there now.
    void AsetaNapinNakyma(Paikkatilat paikkatila);

private:
    // How it looks in one of the places.
    struct Nakyma {
        Asset<Sprite> kuva;
        LocalizedString teksti;
        FIELDS(kuva, teksti)
    };

    void Paivita();

    std::vector<Nakyma> nakymat;  // in the order of the places
    Ref<Image> kuva;
    Ref<Text> teksti;
    Ref<GameObject> jaapuikot;
    FIELDS(nakymat, kuva, teksti, jaapuikot)

    Paikkatilat nNakyma = Paikkatilat::Tehdas;
    METHODS(OnNappiPainettu)
    COMPONENT(NakymaNappiUI, Component)
};
