#include "mine/display/MineLevelBarUI.h"

#include <utility>

#include "animation/FadeCanvasGroupAnimaatio.h"
#include "animation/ImageFilledAnimaatio.h"
#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "core/WindowType.h"
#include "engine/data/Define.h"
#include "engine/objects/Time.h"
#include "engine/routines/Waits.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "foundation/texts/FormatExtensions.h"
#include "foundation/texts/Localization.h"
#include "mine/Kaivos.h"
#include "mine/LevelContentCap.h"
#include "mine/data/MineData.h"
#include "mine/display/MineLevelText.h"
#include "mine/pit/PowerMeterControl.h"
#include "progression/UnlockPoints.h"
#include "sound/MusicManager.h"

DEFINE_COMPONENT(MineLevelBarUI)

namespace {
constexpr float fadeOutAfterSeconds = 2.5f;
constexpr float fadeSeconds = 0.3f;
}  // namespace

void MineLevelBarUI::Init() {
    Kaivos& mine = DataControl::Kaivos();
    useFadeOut = !levelUIAlwaysVisible && !PeliControl::IsEvent;
    mine.OnOresMined.Add(this, &MineLevelBarUI::OnOresMined);
    PowerMeterControl::Instance()->OnMittariJaassa.Add(this, &MineLevelBarUI::OnMineFrozen);
    PowerMeterControl::Instance()->OnMittariJaaLoppu.Add(this, &MineLevelBarUI::RefreshSoon);
    RefreshSoon();
}

void MineLevelBarUI::Refresh() {
    if (Ref<MineLevelBarUI> ui = Instance()) ui->RefreshSoon();
}

void MineLevelBarUI::OnBossSpawned(bool isSpawned) {
    Ref<MineLevelBarUI> ui = Instance();
    if (!ui) return;
    ui->Object().SetActive(!isSpawned);
    ui->RefreshSoon();
}

void MineLevelBarUI::OnMineFrozen() {
    if (!DataControl::Kaivos().IsBossLevelActive) MusicManager::PlaySoundNow("Freeze");
    RefreshSoon();
}

void MineLevelBarUI::OnLateUpdate() {
    const Kaivos& mine = DataControl::Kaivos();
    if (!mine.level || std::exchange(isRefreshed, true)) return;
    bossObj->SetActive(mine.IsBossLevelActive);
    frozenObj->SetActive(!mine.IsBossLevelActive && mine.IsFrozen());
    levelIcon->SetSprite(DataControl::MineData().GetMineshaftAreaData(mine.level->Level()).levelIcon);
    // Its window is about flames, of which the player hears with the map, and never in an event.
    Get<CanvasGroup>()->catchesPointers = !PeliControl::IsEvent && DataControl::UnlockPoints().map.IsUnlocked();
    CancelCall(&MineLevelBarUI::RefreshSoon);
    if (mine.IsMaxLevel()) {
        ShowMaxLevel();
    } else {
        ShowLevel(*mine.level);
    }
}

void MineLevelBarUI::ShowMaxLevel() {
    levelAnim->Pysayta();
    progressBar->SetFill(fillPercentage = 1);
    const std::string level = MineLevelText::Of(DataControl::Kaivos().level->Level());
    if (PeliControl::IsEvent) {
        levelText->SetText(level);
        levelProgressText->SetText(Localization::FromKey("max level"));
    } else {
        levelText->SetText(level + " · " + Localization::FromKey("mine finished"));
        levelProgressText->SetText(Localization::FromKey("new planet awaits"));
    }
    if (std::exchange(useFadeOut, false)) fadeAnimation->FadeIn(fadeSeconds);
}

void MineLevelBarUI::ShowLevel(const LevelContent& level) {
    fadeOutTimer = fadeOutAfterSeconds;
    if (useFadeOut && !fade.IsRunning()) fade = StartRoutine(FadeInAndOut());

    const float to = level.LevelProgressPercentage();
    const float from = std::exchange(fillPercentage, to);
    const bool isLevelDone = from > 0 && to == 0;
    if (from < to || isLevelDone) {
        levelAnim->AsetaUudetKohdat({from, isLevelDone ? 1 : to});
        levelAnim->AloitaAlusta();
    } else {
        levelAnim->Pysayta();
        progressBar->SetFill(to);
    }
    if (isLevelDone) {
        // The full bar is worth a look before the next level begins.
        levelProgressText->SetText(Format(totalXPOfLevel) + "/" + Format(totalXPOfLevel));
        CallLater(&MineLevelBarUI::RefreshSoon, levelAnim->AnimKesto());
        return;
    }
    totalXPOfLevel = level.TotalXpOfLevel();
    levelText->SetText(MineLevelText::Of(level.Level()));
    levelProgressText->SetText(level.ProgressString());
}

Routine<> MineLevelBarUI::FadeInAndOut() {
    fadeAnimation->FadeIn(fadeSeconds);
    while (fadeOutTimer > 0) {
        fadeOutTimer -= Time::Delta();
        co_await NextFrame();
    }
    co_await Until(
        [] { return DataControl::PC().windowState != WindowType::mining && !DataControl::Kaivos().IsFrozen(); });
    if (useFadeOut) fadeAnimation->FadeOut(fadeSeconds);
}
