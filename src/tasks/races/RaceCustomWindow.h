#pragma once

#include <memory>
#include <vector>

#include "ui/CustomWindow.h"

class Button;
class Countdown;
class Image;
class Race;
class RaceMilestoneUIObj;
class Text;

// The window of a race: what to do, how much time is left, and the way with its milestones, whose rewards are claimed
// here. The last milestone always stands at the way's end.
class RaceCustomWindow : public CustomWindow {
public:
    static void Open(const std::shared_ptr<Race>& race);
    void ApplySetup(const std::shared_ptr<Race>& race);

    // The next one that waits, or a certain one, counted from 0.
    void OnClaimClick();
    void ClaimMilestone(int milestone);

private:
    void RefreshUI();
    void ShowTime();
    void OnNewRaceStart() { RemoveWindow(); }

    Ref<Countdown> endsInTimeText;
    Ref<Text> raceName, raceDescription, currentScore;
    Ref<Image> requiredTypeImg, currentScoreFilledImg;
    Ref<GameObject> runner;                                // rides along the way
    std::vector<Ref<RaceMilestoneUIObj>> milestoneUIObjs;  // five, the last ones of which are used
    std::vector<Ref<GameObject>> claimObjs;                // while something can be claimed
    Ref<Button> claimButton;
    FIELDS(endsInTimeText, raceName, raceDescription, currentScore, requiredTypeImg, currentScoreFilledImg, runner,
           milestoneUIObjs, claimObjs, claimButton)

    std::shared_ptr<Race> activeRace;
    std::vector<Ref<RaceMilestoneUIObj>> usedMilestonesUIObjs;
    METHODS(OnClaimClick)
    COMPONENT(RaceCustomWindow, CustomWindow)
};
