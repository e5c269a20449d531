#pragma once

#include "core/InitPCComponent.h"

class Countdown;
class FadeAnimaatio;
class Image;
class Text;

// The boost that the player got from somebody in the street, among what runs under the level: what it does, how many
// times, and how long still.
class BoostUIObj : public InitPCComponent {
public:
    void Init() override;

private:
    void Refresh();

    Ref<Countdown> aikateksti;
    Ref<Text> kerrointeksti;
    Ref<Image> kuva;
    Ref<FadeAnimaatio> fadeAnim;
    FIELDS(aikateksti, kerrointeksti, kuva, fadeAnim)
    COMPONENT(BoostUIObj, InitPCComponent)
};
