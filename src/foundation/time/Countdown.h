#pragma once

#include <functional>
#include <memory>
#include <string_view>

#include "engine/data/Enum.h"
#include "engine/objects/Component.h"
#include "engine/objects/Event.h"
#include "foundation/texts/LocalizedString.h"

class Image;
class Timer;

// "3h" and "3m 0s", "3h" and "3m", "3:00:00", and for what takes minutes "14:55"
ENUM(CountdownFormat, full, brief, digital, minutes)

// Writes into the text beside it how long something still takes. Whoever knows that says so once:
//
//     timeLeft->Follow(race->RaceTimer());
//
// What the player reads is then always right, however the time passes. As long as that doesn't change, or is hidden, it
// costs nothing.
class Countdown : public Component {
public:
    // Until it runs out. Its bar is full when `whole` seconds are left. Without a timer nothing is written.
    void Follow(const std::shared_ptr<Timer>& timer, double whole = 0);
    // The same where something else knows the seconds.
    void Follow(std::function<double()> newSecondsLeft, double whole = 0);
    // Writes this instead, until it follows something again.
    void Say(std::string_view text);

    // It has run out before the player's eyes, or while it was hidden and he comes back to it.
    Event<> OnOver;

    void OnLateUpdate() override;

private:
    void Write();

    CountdownFormat format = CountdownFormat::full;
    LocalizedString sentence;  // "Ends in $", if the time doesn't stand alone
    Ref<Image> bar;            // empties with it, if there is one
    FIELDS(format, sentence, bar)

    std::function<double()> secondsLeft;
    double whole = 0;
    double written = 0;  // seconds, of which begun ones count whole
    COMPONENT(Countdown, Component)
};
