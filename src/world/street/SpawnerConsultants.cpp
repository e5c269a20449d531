// Consultants in the street.

#include <algorithm>

#include "engine/app/Log.h"
#include "world/people/Consultant.h"
#include "world/people/PlayerConsultant.h"
#include "world/street/Spawner.h"

// It may be told again who visits: nobody comes twice.
void Spawner::SpawnConsultant(const ConsultantData& data) {
    Ref<Spawner> spawner = Instance();
    if (!spawner) return;
    auto& inStreet = spawner->spawnedConsultants;
    const auto isHis = [&](const auto& one) { return one->UserID() == data.user.userID && !one->IsLeaving(); };
    if (std::ranges::any_of(inStreet, isHis)) return;
    if (inStreet.size() >= maxConsultants) return Log::Warning("Max consultants spawned");
    Ref<Consultant> consultant = spawner->consultantObj.Make(spawner->muutSpawnatutParent);
    inStreet.push_back(consultant);
    consultant->InitConsultant(data);
}

void Spawner::RemoveConsultant(const std::string& userID) {
    for (const Ref<Consultant>& consultant : std::vector(SpawnedConsultants())) {
        if (consultant->UserID() == userID) RemoveConsultant(*consultant);
    }
}

void Spawner::RemoveConsultant(Consultant& consultant) {
    if (Ref<Spawner> spawner = Instance()) std::erase(spawner->spawnedConsultants, Ref<Consultant>(&consultant));
    consultant.Remove();
}

const std::vector<Ref<Consultant>>& Spawner::SpawnedConsultants() {
    static const std::vector<Ref<Consultant>> none;
    return Instance() ? Instance()->spawnedConsultants : none;
}

void Spawner::SpawnPlayerConsultant(const SocialUser& targetFriend) {
    Ref<Spawner> spawner = Instance();
    if (spawner) spawner->playerConsultantObj.Make(spawner->muutSpawnatutParent)->WalkAway(targetFriend);
}
