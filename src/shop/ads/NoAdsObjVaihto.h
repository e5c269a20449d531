#pragma once

#include "engine/objects/Component.h"

// Shows one thing to players with advertisements, and another to those who live without them.
class NoAdsObjVaihto : public Component {
public:
    void OnEnable() override;

private:
    void Refresh();

    Ref<GameObject> adsObjt, noAdsObjt;
    FIELDS(adsObjt, noAdsObjt)
    COMPONENT(NoAdsObjVaihto, Component)
};
