// Consultants in the street.

#include "foundation/Unbuilt.h"
#include "online/social/ConsultantData.h"
#include "world/Spawner.h"

void Spawner::SpawnConsultant(const ConsultantData&) {
    UNBUILT;
}

void Spawner::RemoveConsultant(const std::string&) {
    UNBUILT;
}

void Spawner::SpawnPlayerConsultant(const SocialUser&) {
    UNBUILT;
}
