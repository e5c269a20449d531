#pragma once

#include "engine/objects/Component.h"

class Animaatio;
class Text;

// The last look before the player leaves his galaxy: the brains that he gains by it, and how many he has then.
class GalaxyPreviewUI : public Component {
public:
    void OnIkkunaAvattu();

private:
    void Init();
    void RefreshBrainInfo();

    Ref<Text> brainsLisaysteksti, brainsAfterBoostProsenttiteksti, totalBrainsteksti;
    Ref<Animaatio> animaatio;
    FIELDS(brainsLisaysteksti, brainsAfterBoostProsenttiteksti, totalBrainsteksti, animaatio)

    bool inited = false;
    COMPONENT(GalaxyPreviewUI, Component)
};
