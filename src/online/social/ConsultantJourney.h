#pragma once

#include <memory>
#include <string>

#include "engine/objects/Component.h"
#include "engine/routines/Task.h"
#include "online/social/CloudResult.h"

class Timer;

// The journeys of the player's own consultant: he visits one friend at a time, and brings something back.
// CloudDBControl has it, and answers for it.
class ConsultantJourney : public Component {
public:
    bool IsAtHome() const;
    // Until he is back. None while he is at home.
    const std::shared_ptr<Timer>& AwayTimer() const { return awayTimer; }
    static Task<CloudResult<>> SetOut(Ref<ConsultantJourney> journey, std::string friendID);

    void Restore();
    void Save() const;
    void EnterScene();

private:
    void OnSent(const std::string& friendID);
    void StartTimer(double seconds);
    void OnReturned();
    void UnpackReturnReward();

    std::shared_ptr<Timer> awayTimer;
    bool isSettingOut = false;  // the cloud hasn't answered yet
    COMPONENT(ConsultantJourney, Component)
};
