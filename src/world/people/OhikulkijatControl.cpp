#include "world/people/OhikulkijatControl.h"

#include "core/PeliControl.h"
#include "economy/UpgradeControl.h"
#include "engine/data/Define.h"
#include "engine/numbers/Random.h"
#include "engine/objects/Time.h"
#include "foundation/lists/RandomPicks.h"
#include "sound/MusicManager.h"
#include "world/background/BackgroundController.h"
#include "world/camera/CameraControl.h"
#include "world/people/Ohikulkija.h"
#include "world/street/Spawner.h"
#include "world/street/SpawnerData.h"

DEFINE_COMPONENT(OhikulkijatControl)

namespace {

constexpr int MOST_TRIES = 100;

// Halfway between two spots, where the camera never rests.
bool OnkoSwipepaikkojenValissa(float x) {
    const std::vector<SwipePointData>& spots = CameraControl::Instance()->swipePoints;
    for (size_t i = 1; i < spots.size(); ++i) {
        if (std::abs((spots[i - 1].x + spots[i].x) / 2 - x) < 1) return true;
    }
    return false;
}

// Where the player can see him, and nobody stands inside somebody else. In a crowd, where there is most room.
float ArvoPysahtymisX(MinMax rajat, const std::vector<float>& taken) {
    constexpr float enough = 1.1f;
    float best = rajat.RandomValue(), mostRoom = -1;
    for (int i = 0; i < MOST_TRIES && mostRoom < enough; ++i) {
        const float x = rajat.RandomValue();
        if (OnkoSwipepaikkojenValissa(x)) continue;
        float room = enough;
        for (float other : taken) room = std::min(room, std::abs(other - x));
        if (room > mostRoom) std::tie(best, mostRoom) = std::pair(x, room);
    }
    return best;
}

// What he throws at a stop, if anything: a later draw wins. How much a coin or a bag holds shows when it is found.
RewardHolder ArvoHeitettava(const passerByStateData& tila) {
    constexpr int placeholder = 10000;
    RewardHolder juttu(RewardType::coins, 0);
    if (BoolFromChance(tila.kolikkoheitonTN)) juttu = {RewardType::coins, placeholder};
    if (BoolFromChance(tila.rahasakkiheitonTN)) juttu = {RewardType::rahasakki, placeholder};
    if (BoolFromChance(tila.TimanttiHeitonTNHuomioiSkills())) juttu = {RewardType::diamonds, 1};
    return juttu;
}

}  // namespace

void OhikulkijatControl::Init() {
    if (Ref<OhikulkijatControl> control = Instance()) control->Start();
}

void OhikulkijatControl::Start() {
    const Asset<PasserByData>& data = Spawner::Data().passerByData;
    if (!data) return Log::Error("Passerbydata is null. Passersby disabled");
    if (data->passerBySprites.empty()) return Log::Error("Passer-by sprites are null or empty. Passersby disabled");
    if (PeliControl::IsEvent) {
        walkingAreaX = walkingAreaXEvent;
        pysahtymisXRajat = pysahtymisXRajatEvent;
        varatut = varatutEvent;
    }
    kaynnissa = true;
}

MinMax OhikulkijatControl::WalkingAreaX() {
    return Instance() ? Instance()->walkingAreaX : MinMax();
}

const passerByStateData& OhikulkijatControl::Tila() const {
    const auto tila = rushHour ? OhikulkijoidenTila::rushHour : OhikulkijoidenTila::normaali;
    for (const passerByStateData& data : Spawner::Data().passerByData->passerBySetup) {
        if (data.tila == tila) return data;
    }
    throw std::runtime_error("nothing says how busy the street is");
}

// -- the flow --

void OhikulkijatControl::OnUpdate() {
    if (!kaynnissa) return;
    if (aikaEdellisesta > odotusaikaSeuraavaan && Spawner::Data().passerByData->unlockPoint.IsUnlocked()) {
        aikaEdellisesta = 0;
        ArvoOdotusaikaSeuraavaan();
        UusiOhikulkijaRandom();
    }
    aikaEdellisesta += Time::Delta();
}

void OhikulkijatControl::ArvoOdotusaikaSeuraavaan() {
    const float faster = rushHour ? 1 + UpgradeControl::Instance()->dividendDiscoSpeedIncrease : 1;
    odotusaikaSeuraavaan = Tila().frequency.RandomValue() / faster;
}

void OhikulkijatControl::AloitaFrenzy() {
    frenzy = 50;
    SeuraavaFrenzy();
}

void OhikulkijatControl::SeuraavaFrenzy() {
    UusiOhikulkijaRandom();
    if (--frenzy > 0) CallLater(&OhikulkijatControl::SeuraavaFrenzy, 0.1f);
}

void OhikulkijatControl::UusiOhikulkijaRandom() {
    const passerByStateData& tila = Tila();
    OhikulkijaSetup setup{.tila = &tila};
    setup.vasToOik = BoolFromChance(0.5f);
    setup.tienYKohta = walkingAreaY.RandomValue();
    setup.pysahtymispaikat = GeneroiPysahtymispaikat(tila, setup.tienYKohta, setup.vasToOik);
    setup.nopeus = tila.nopeus.RandomValue();
    UusiOhikulkija(setup);
}

Ref<Ohikulkija> OhikulkijatControl::UusiOhikulkija(const OhikulkijaSetup& setup) {
    const Vector2 start{setup.vasToOik ? walkingAreaX.min : walkingAreaX.max, setup.tienYKohta};
    Ref<Ohikulkija> uusi = ohikulkijaObj.MakeAt(start, ohikulkijatParentTr);
    passersby.push_back(uusi);
    uusi->InitOhikulkija(*this, setup);
    return uusi;
}

void OhikulkijatControl::OnOhikulkijaPaadyssa(Ohikulkija& ohikulkija) {
    std::erase(passersby, Ref<Ohikulkija>(&ohikulkija));
}

// -- where they stop --

std::vector<PysahtymisPaikka> OhikulkijatControl::GeneroiPysahtymispaikat(const passerByStateData& tila, float y,
                                                                          bool vasToOik) const {
    MinMax rajat = pysahtymisXRajat;
    if (tila.nykyisenRuudunPysahtymispaikat) {
        const float spot = CameraControl::Instance()->swipePoints.at(rushhourPaikka).x;
        rajat = {std::max(spot - 4, rajat.min), std::min(spot + 4, rajat.max)};
    }
    std::vector<PysahtymisPaikka> paikat(tila.pysahtymiskerrat.RandomRealValue());
    std::vector<float> taken = TakenPlaces();
    for (PysahtymisPaikka& paikka : paikat) {
        taken.push_back(ArvoPysahtymisX(rajat, taken));
        paikka = {{taken.back(), y}, tila.pysahtymiskesto.RandomValue(), ArvoHeitettava(tila)};
    }
    std::ranges::sort(paikat, {}, [&](const PysahtymisPaikka& stop) { return stop.paikka.x * (vasToOik ? 1 : -1); });
    return paikat;
}

// Where somebody stands, or will. Who sits upstairs in an office is in nobody's way.
std::vector<float> OhikulkijatControl::TakenPlaces() const {
    std::vector<float> taken = varatut;
    const float upstairs = walkingAreaY.max + 1;
    for (const Ref<Character>& somebody : World::FindAll<Character>(GameObject::Hidden::Skip)) {
        const Vector2 place = somebody->Object().Position().XY();
        if (somebody->State() == CharacterState::idle && place.y < upstairs) taken.push_back(place.x);
    }
    for (const Ref<Ohikulkija>& other : passersby) {
        for (const PysahtymisPaikka& stop : other->StopsAhead()) taken.push_back(stop.paikka.x);
    }
    return taken;
}

bool OhikulkijatControl::IsInReach(float x) {
    constexpr float lastLanding = -85.83f;
    return PeliControl::IsEvent ? Instance()->pysahtymisXRajat.IsInRange(x) : x <= lastLanding;
}

bool OhikulkijatControl::OnkoKolikkoSallitussaPaikassa(float x) {
    return IsInReach(x) && !OnkoSwipepaikkojenValissa(x);
}

Vector2 OhikulkijatControl::ArvoHeitonLoppuPos(float heittajanWorldX, int maxIterations) {
    // The town's road holds what falls there. Other worlds have slime or lemonade in its place, so it stays on their
    // side.
    const MinMax landingY = PeliControl::IsEvent ? MinMax(-103.5f, -103.1f) : MinMax(-106, -104);
    const MinMax distance{-2, 2};
    Vector2 landing{0, landingY.RandomValue()};
    for (int i = 0; i < maxIterations; ++i) {
        landing.x = heittajanWorldX + distance.RandomValue();
        if (OnkoKolikkoSallitussaPaikassa(landing.x)) return landing;
    }
    Log::Warning("Heitettiin kolikko kielletylle paikalle: ({:.2f}, {:.2f})", landing.x, landing.y);
    return landing;
}

// -- rush hour --

void OhikulkijatControl::AloitaRushHour() {
    if (Ref<OhikulkijatControl> control = Instance()) control->SetRushHour(true);
}

void OhikulkijatControl::LopetaRushHour() {
    if (Ref<OhikulkijatControl> control = Instance()) control->SetRushHour(false);
}

void OhikulkijatControl::SetRushHour(bool on) {
    rushHour = on;
    Ref<GameObject> decorations = BackgroundController::Instance()->rushHourJutut;
    decorations->SetActive(on);
    if (on) {
        odotusaikaSeuraavaan = 0;
        rushhourPaikka = CameraControl::Instance()->CurrentSwipePoint();
        const float spot = CameraControl::Instance()->swipePoints.at(rushhourPaikka).x;
        decorations->SetPosition(Vector2{spot, decorations->Position().y});
        MusicManager::Instance()->PlayExtraMusic("PowerupRushHour", 1);
        return;
    }
    MusicManager::Instance()->StopExtraMusic("PowerupRushHour");
    for (const Ref<Ohikulkija>& walker : passersby) {
        if (walker->Setup().tila->tila == OhikulkijoidenTila::rushHour) walker->VieOhikulkijaPois();
    }
}
