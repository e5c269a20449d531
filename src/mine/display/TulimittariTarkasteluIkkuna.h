#pragma once

#include "ui/CustomWindow.h"

class Text;
class WorkersIncrementAnim;

// The flame gauge in detail: how many flames burn, how many this level takes, and for how many more levels they keep
// the ice away.
class TulimittariTarkasteluIkkuna : public CustomWindow {
public:
    void Init() override;

private:
    void Refresh();

    Ref<Text> lvlsToIceteksti, neededText;
    Ref<WorkersIncrementAnim> totalLiekkiTeksti;  // counts on while industries are bought by themselves
    Ref<GameObject> frozenObjt, eiFrozenObjt;
    Ref<GameObject> wayToIndustries;  // once he knows them
    std::vector<Ref<GameObject>> enableAtMaxLevel, disableAtMaxLevel;
    FIELDS(lvlsToIceteksti, totalLiekkiTeksti, neededText, frozenObjt, eiFrozenObjt, wayToIndustries, enableAtMaxLevel,
           disableAtMaxLevel)
    COMPONENT(TulimittariTarkasteluIkkuna, CustomWindow)
};
