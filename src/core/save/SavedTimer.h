#pragma once

#include "foundation/time/Timer.h"

// A countdown that outlasts the app, such as that of an offer. It is saved with everything else, and the time away
// passes for it.
class SavedTimer : public Timer {
public:
    // Goes on with what is left under that key, or else starts anew with so many seconds.
    static std::shared_ptr<SavedTimer> ResumeOrStart(const std::string& key, double seconds, Callback<> onFinish = {});

    void SaveTimer() const override;
    void RemoveTimer() override;

private:
    explicit SavedTimer(std::string key) : key(std::move(key)) {}

    const std::string key;
};
