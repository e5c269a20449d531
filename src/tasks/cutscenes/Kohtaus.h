#pragma once

#include <string>
#include <vector>

#include "engine/data/Asset.h"
#include "engine/objects/Component.h"
#include "engine/objects/Event.h"
#include "engine/render/Sprite.h"
#include "foundation/texts/LocalizedString.h"

class Animaatio;

// Somebody who speaks in a cutscene.
struct IntroHahmo {
    LocalizedString nimi;
    Asset<Sprite> kuva;
    Ref<Animaatio> nytkahdys;  // how he moves when he begins to speak

    FIELDS(nimi, kuva, nytkahdys)
};

// A line of a cutscene. "$" in it is what the player calls the next planet.
struct IntroRepliikki {
    int puhujaInd = 0;
    LocalizedString repliikki;
    Event<> tapahtumaEnnen;             // what is seen first: one tap brings it, the next one the line
    Event<> tapahtuma;                  // what happens on the stage with it
    bool ylimaarainenKlikkaus = false;  // stays for one tap more

    FIELDS(puhujaInd, repliikki, tapahtumaEnnen, tapahtuma, ylimaarainenKlikkaus)
};

struct RepliikkiCollection {
    std::vector<IntroRepliikki> repliikit;

    FIELDS(repliikit)
};

// The stage of one cutscene, with all that is said and heard on it. It is a template of its own: see IntroController.
class Kohtaus : public Component {
public:
    std::vector<IntroHahmo> hahmot;
    // What they say; those who see the scene again hear the next one, and then the first again.
    std::vector<RepliikkiCollection> repliikit;
    std::string musiikki;
    // Something is seen first, which then calls IntroController::Jatka.
    bool alkaaHiljaa = false;

private:
    FIELDS(hahmot, repliikit, musiikki, alkaaHiljaa)
    COMPONENT(Kohtaus, Component)
};
