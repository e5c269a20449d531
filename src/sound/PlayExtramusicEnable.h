#pragma once

#include <string>

#include "engine/objects/Component.h"

// A part of the game with music of its own: it is heard for as long as its object is shown.
class PlayExtramusicEnable : public Component {
public:
    void OnEnable() override;
    void OnDisable() override;

private:
    std::string extraMusicNimi;
    int extraMusicPriority = -1;
    FIELDS(extraMusicNimi, extraMusicPriority)
    COMPONENT(PlayExtramusicEnable, Component)
};
