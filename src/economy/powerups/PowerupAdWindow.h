#pragma once

#include <optional>

#include "core/inventory/RewardHolder.h"
#include "ui/CustomWindow.h"

class Countdown;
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

private:
    void OnRemoved() override;
    void Refresh();
    void OnAdCompleted();

    Ref<Text> powerupType, description, totalDuration, instantPowerupsInfoText;
    Ref<Countdown> dailyResetTimer;  // when they ask again
    Ref<Image> powerupImage, bgImage;
    FIELDS(powerupType, description, totalDuration, instantPowerupsInfoText, dailyResetTimer, powerupImage, bgImage)

    Ref<PowerupPallo> powerup;
    // Its own: it may be gone when the advertisement ends.
    const PowerupData* powerupData = nullptr;
    std::optional<RewardHolder> reward;
    METHODS(OnWatchAdClicked)
    COMPONENT(PowerupAdWindow, CustomWindow)
};
