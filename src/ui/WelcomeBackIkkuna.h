#pragma once

#include "engine/numbers/BigDouble.h"
#include "ui/CustomWindow.h"

class Button;
class Text;

struct WelcomeBackSetup {
    BigDouble earningsmaara;
    double secondsPassed = 0;  // 0: nobody remembers, and the window only names the coins
    int leveleitaEdetty = 0;
};

// Tells what the mine has earned while the player was away, and pays it: once, twice for an advertisement, or three
// times for diamonds. Until then the coins stay in the save, as "WelcomeBackCoins".
class WelcomeBackIkkuna : public CustomWindow {
public:
    void ApplySetup(const WelcomeBackSetup& setup);

    void OnClaimPainettu() { ClaimPalkinto(1); }
    void OnVideomainosPainettu();
    void OnGet3XPainettu();
    // The advertisement was watched to its end.
    void OnVideomainosKatsottuOnnistuneesti() { ClaimPalkinto(2); }

    void OnBackButtonPressed() override { OnClaimPainettu(); }

private:
    void ShowWhatIsPaid(const WelcomeBackSetup& setup);
    void AsetaVideomainosnappi(bool paalle);
    void AsetaVideomainosnappiPaalle() { AsetaVideomainosnappi(true); }
    void ClaimPalkinto(int times);

    Ref<Text> awayteksti, paidteksti, earningsteksti, leveleitaEdettyteksti, diamondX3hintateksti;
    Ref<Button> videomainosnappi;
    Ref<GameObject> videoLukittuObjt, exitButton;
    FIELDS(awayteksti, paidteksti, earningsteksti, leveleitaEdettyteksti, diamondX3hintateksti, videomainosnappi,
           videoLukittuObjt, exitButton)

    BigDouble earnings;
    bool claimed = false;
    METHODS(OnClaimPainettu, OnVideomainosPainettu, OnGet3XPainettu)
    COMPONENT(WelcomeBackIkkuna, CustomWindow)
};
