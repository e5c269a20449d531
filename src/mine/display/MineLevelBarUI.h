#pragma once

#include "core/OnlyInGame.h"
#include "engine/routines/Routine.h"
#include "engine/routines/RoutineHandle.h"

class FadeCanvasGroupAnimaatio;
class Image;
class ImageFilledAnimaatio;
class LevelContent;
class Text;

// The mine's level, and how much of it is done; or what stands in the way of the next one, ice or a boss.
class MineLevelBarUI : public OnlyInGame<MineLevelBarUI> {
public:
    // Something about the level has changed: it is shown anew in this frame.
    static void Refresh();
    // During a fight the boss's own bars take its place.
    static void OnBossSpawned(bool isSpawned);

    void Init() override;

    void OnEnable() override { isRefreshed = false; }
    void OnLateUpdate() override;

private:
    void RefreshSoon() { isRefreshed = false; }
    void OnOresMined(int) { RefreshSoon(); }
    void OnMineFrozen();

    void ShowLevel(const LevelContent& level);
    void ShowMaxLevel();
    // While it isn't always there, it goes some seconds after the last ore.
    Routine<> FadeInAndOut();

    bool levelUIAlwaysVisible = true;
    Ref<FadeCanvasGroupAnimaatio> fadeAnimation;
    Ref<Image> progressBar, levelIcon;
    Ref<ImageFilledAnimaatio> levelAnim;
    Ref<Text> levelText, levelProgressText;
    Ref<GameObject> frozenObj, bossObj;
    FIELDS(levelUIAlwaysVisible, fadeAnimation, progressBar, levelIcon, levelAnim, levelText, levelProgressText,
           frozenObj, bossObj)

    bool isRefreshed = true, useFadeOut = false;
    float fillPercentage = 0, fadeOutTimer = 0;
    double totalXPOfLevel = 0;  // as shown
    RoutineHandle fade;
    COMPONENT(MineLevelBarUI, Component)
};
