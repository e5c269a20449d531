#include "office/contracts/ToimistoHahmo.h"

#include <algorithm>
#include <cmath>

#include "engine/data/Define.h"
#include "engine/numbers/Random.h"
#include "engine/objects/PerRun.h"
#include "foundation/numbers/Numbers.h"
#include "world/people/CharacterAlias.h"
#include "world/people/Deck.h"

DEFINE_COMPONENT(ToimistoHahmo)

namespace {

struct JobSeeker {
    CharacterAlias look;
    Asset<Sprite> rontgen;
    FIELDS(look, rontgen)
};

struct JobSeekers {
    std::vector<JobSeeker> jobseekers;
    FIELDS(jobseekers)
};

const DataFile<JobSeekers> jobSeekers("office/job-seekers");

// Where the middle of the screen begins and ends, over his soles.
constexpr float HIGHEST_XRAY = 1.65f, LOWEST_XRAY = 0.2f;
// He is seen through a little sooner than he may come in.
constexpr float XRAY_HASTE = 1.15f;
constexpr float WAY_TO_DOOR = 0.75f, END_OF_THE_STREET = -78.5f;

}  // namespace

void ToimistoHahmo::SetRandomCustomizations() {
    static PerRun<Deck> faces;
    const auto& all = jobSeekers->jobseekers;
    const JobSeeker& seeker = all.at(faces->Deal(static_cast<int>(all.size())));
    Wear(seeker.look);
    luutSr->SetSprite(seeker.rontgen);
}

void ToimistoHahmo::AsetaRontgen(float pr) {
    const float progress = Clamp01(pr * XRAY_HASTE);
    rontgenObj->SetActive(progress < 1);
    rontgenObj->SetLocalPosition(Vector2{0, std::lerp(HIGHEST_XRAY, LOWEST_XRAY, progress)});
}

void ToimistoHahmo::KaveleSisaan() {
    LeaveTo(Object().Position().XY() + Vector2{0, WAY_TO_DOOR}, 1.8f);
}

void ToimistoHahmo::KavelePoisToimistolta() {
    LeaveTo({END_OF_THE_STREET, Object().Position().y}, Random::Range(1.5f, 2.5f));
}

void ToimistoHahmo::LeaveTo(Vector2 place, float speed) {
    rontgenObj->SetActive(false);
    movementAnimation->paatyAsetukset.tuhoaObj = true;
    MoveTo(place.x, place.y, speed);
}
