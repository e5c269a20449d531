#pragma once

#include <string>

// Something that the device tells the player while the game is closed.
struct Reminder {
    std::string id;  // another one with the same takes its place
    std::string title, body;
    double seconds = 0;  // from now
    bool repeats = false;
    bool keepsQuietHours = false;  // at night it is held back until the morning, each time it comes
};

// The device's notifications.
class Reminders {
public:
    virtual ~Reminders() = default;

    virtual void Schedule(const Reminder& reminder) = 0;
    virtual void CancelAll() = 0;
    // Those that were told, and that the player can still see.
    virtual void RemoveDelivered() = 0;
};
