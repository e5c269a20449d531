#pragma once

#include "foundation/objects/SingletonDestroy.h"

enum class GameEvent : int;

class Animaatio;
class Image;

// The curtain between the main game and an event: the event's picture, and what it shows at its upper and lower edge
// goes on to the ends of any screen. It outlasts the change of scenes, and goes when the event can be played.
class EventLoadingUI : public SingletonDestroy<EventLoadingUI> {
public:
    static void Avaa(GameEvent event);
    static void LatausValmis();

private:
    void Init(GameEvent event);

    Ref<Image> image, above, below;
    Ref<Animaatio> fade;  // at its end the curtain is gone
    FIELDS(image, above, below, fade)
    COMPONENT(EventLoadingUI, Component)
};
