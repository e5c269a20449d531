#pragma once

#include "engine/objects/Component.h"

class Animaatio;
class FadeCanvasGroupAnimaatio;
class Text;

// A short text that floats up where something has happened, such as "+25" over a coin, and is gone soon.
class SpawnTeksti : public Component {
public:
    // Shows it for some seconds at a place of the world, or beside it where it couldn't be read to its end. A size of
    // -1 is that of its template.
    void Kaynnista(std::string_view newTeksti, Vector2 worldPos, float kesto, float fonttikoko = -1);

private:
    Vector2 ReadablePlace(Vector2 place) const;
    void Haivyta();
    void Poista();

    bool alkufade = true;
    Ref<Text> teksti;
    Ref<FadeCanvasGroupAnimaatio> animaatio;
    Ref<Animaatio> alkuAnim;  // how it moves: it may rise, or pop

    FIELDS(alkufade, teksti, animaatio, alkuAnim)
    COMPONENT(SpawnTeksti, Component)
};
