#pragma once

#include <vector>

#include "engine/routines/Routine.h"
#include "ui/CustomWindow.h"

class EventKeyRewardUIObj;
class Graphic;
class Image;
class Text;
struct EventMainInfo;

// Invites the player into the event that is on, or tells of the next one: what world that is, when it opens, and the
// best that its keys can bring.
class EventLaunchUI : public CustomWindow {
public:
    // For the event that is on, or the next.
    static void Open() { Open(false); }
    // From the rewards, which had only covered it.
    static void ComeBack() { Open(true); }
    void ApplySetup(bool comesBack);

private:
    static void Open(bool comesBack);
    void ShowCurrentOrNext();
    void ShowState();
    void ShowWorld(const EventMainInfo& event);
    void OnPreviewRewardsClicked();
    Routine<> OnLaunchEventClicked();
    Routine<> CheckRequiredVersion();

    std::vector<Ref<Text>> titles;  // one is the shadow of the other
    Ref<Text> description, lockedButtonText, goText;
    Ref<Image> launchImage, launchBelow;
    std::vector<Ref<Graphic>> sky, ground, hollows;  // in the colours of that world
    std::vector<Ref<EventKeyRewardUIObj>> rewardObjs;
    std::vector<Ref<GameObject>> turnOnWhenLocked, turnOffWhenLocked, eventStartsSoonObjs;
    FIELDS(titles, description, lockedButtonText, goText, launchImage, launchBelow, sky, ground, hollows, rewardObjs,
           turnOnWhenLocked, turnOffWhenLocked, eventStartsSoonObjs)

    METHODS(OnPreviewRewardsClicked, OnLaunchEventClicked)
    COMPONENT(EventLaunchUI, CustomWindow)
};
