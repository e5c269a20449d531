#pragma once

#include <optional>

#include "core/inventory/RewardHolder.h"
#include "ui/CustomWindow.h"

class Button;
class Image;
class PowerupPallo;
class Text;
struct PowerupData;

// What a balloon that asks for an advertisement offers. It hangs in the air meanwhile: who watches has its power-up for
// longer, and who closes the window lets it burst.
class PowerupAdWindow : public CustomWindow {
public:
    void Init(PowerupPallo& powerupBalloon);

    void OnWatchAdClicked();
    void OnBackButtonPressed() override { Exit(); }

private:
    void Refresh();
    void ShowTimeToReset();
    void OnAdCompleted();
    void Exit();

    Ref<Text> powerupType, description, totalDuration, instantPowerupsInfoText;
    Ref<Text> dailyResetTimer;  // when they ask again
    Ref<Image> powerupImage, bgImage;
    FIELDS(powerupType, description, totalDuration, instantPowerupsInfoText, dailyResetTimer, powerupImage, bgImage)

    Ref<PowerupPallo> powerup;
    // Its own: it may be gone when the advertisement ends.
    const PowerupData* powerupData = nullptr;
    std::optional<RewardHolder> reward;
    METHODS(OnWatchAdClicked)
    COMPONENT(PowerupAdWindow, CustomWindow)
};
