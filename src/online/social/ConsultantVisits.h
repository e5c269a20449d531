#pragma once

#include <string>
#include <vector>

#include "engine/objects/Component.h"
#include "online/social/ConsultantData.h"

// Friends' consultants who visit the player. They stroll through his street, and his miners hit harder while they are
// there. CloudDBControl has it, and answers for it.
class ConsultantVisits : public Component {
public:
    const std::vector<ConsultantData>& All() const { return visits; }
    // Whether he is there for about that long, or longer.
    bool IsVisiting(const std::string& userID, double atLeastSeconds = 0) const;
    void Begin(const SocialUser& user, double seconds);
    // The friend from the start comes.
    void BeginDemo();
    // He leaves before his time, if he is there.
    void End(const std::string& userID);

    void Restore();
    void Save() const;
    // Whether all who are there are on disk, now at the latest.
    bool AreKept();
    void EnterScene();

private:
    void BeginRandomDailyDemo();
    void Add(const SocialUser& user, double seconds);
    // By the sum of what all who visit are worth.
    void ApplyDamageBonus() const;

    std::vector<ConsultantData> visits;
    bool areKept = true;
    COMPONENT(ConsultantVisits, Component)
};
