#pragma once

#include <memory>
#include <vector>

#include "ui/CustomWindow.h"

class Animaatio;
class Countdown;
class FortuneWheelCellUI;
class FortuneWheelSpinLoader;
class Image;
class PriceButton;
class Text;
struct FortuneWheelData;

// The fortune wheel: shows what can be won and how many spins are left, and turns. What it will stop at is drawn
// before; a canary counts the cells with its beak.
class FortuneWheelUI : public CustomWindow {
public:
    void Init() override;
    void OnUpdate() override;
    // While the wheel turns, everybody waits.
    void OnBackButtonPressed() override;

    void OnSpinButtonClicked();
    void OnInfoChanceButtonClick();
    // How far the wheel is turned when that cell is on top.
    static float GetAngleOfPrize(int prizeIndex) { return static_cast<float>(prizeIndex) * 45; }

protected:
    void OnRemoved() override;

private:
    void InitCells();
    void PutOnColours();
    void Refresh();
    void OnVideoAdSuccess() { StartSpinning(); }
    void StartSpinning();
    void TurnWheel();
    // In degrees, until it stands still.
    float WholeTurn() const;
    void Tick();
    void ShowPrize();
    void Stop();

    float SpinTime = 5;     // seconds
    int FullRotations = 5;  // and then up to one more, to the prize
    std::vector<Ref<FortuneWheelCellUI>> cells;
    Ref<GameObject> rotateTransform;
    Ref<PriceButton> spinButton;
    Ref<Text> spinsLeftText, prizeName;
    Ref<Countdown> nextSpinInText;
    Ref<Image> disc, rim, hat;                         // take the event's colours
    Ref<Animaatio> nod;                                // of the canary
    std::vector<Ref<GameObject>> wonObjs, notWonObjs;  // when it has stopped at a prize, and before
    Ref<GameObject> rewardPanels;                      // above the canary
    FIELDS(SpinTime, FullRotations, cells, rotateTransform, spinButton, spinsLeftText, prizeName, nextSpinInText, disc,
           rim, hat, nod, wonObjs, notWonObjs, rewardPanels)

    std::shared_ptr<FortuneWheelSpinLoader> spinLoader;
    bool IsSpinning = false;
    int prize = 0, bordersPassed = 0;
    float elapsed = 0;
    METHODS(OnSpinButtonClicked, OnInfoChanceButtonClick)
    COMPONENT(FortuneWheelUI, CustomWindow)
};
