#pragma once

#include "engine/objects/Component.h"

class Image;
class Text;

// The office's level, and how far it is to the next one.
class ToimistoLevelPalkki : public Component {
public:
    void Paivita();

private:
    Ref<Image> levelpalkkiProgress;
    Ref<Text> levelpalkkiXPTeksti, levelteksti;
    Ref<GameObject> voidaanLvlUpObj;  // a level waits to be claimed
    FIELDS(levelpalkkiProgress, levelpalkkiXPTeksti, levelteksti, voidaanLvlUpObj)
    COMPONENT(ToimistoLevelPalkki, Component)
};

// The general view of the office's window: its level, the prize of the next one, and the button to claim that.
class ToimistoLevelUI : public Component {
public:
    void Paivita();

private:
    void NaytaPalkinto(int level);
    void OnLevelUpNappiPainettu();

    Ref<ToimistoLevelPalkki> levelpalkki;
    Ref<Text> lvlNPrizeteksti, lvlupPalkintoteksti;
    Ref<Image> lvlupPalkintokuva;
    Ref<GameObject> lvlupPalkinto, voidaanLvlUpObjt;
    FIELDS(levelpalkki, lvlNPrizeteksti, lvlupPalkintoteksti, lvlupPalkintokuva, lvlupPalkinto, voidaanLvlUpObjt)

    int naytettyLevel = 0;  // whose prize is shown
    METHODS(OnLevelUpNappiPainettu)
    COMPONENT(ToimistoLevelUI, Component)
};
