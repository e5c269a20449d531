#include "office/games/AutopeliAuto.h"

#include "animation/RotationAnimaatio.h"
#include "engine/data/Define.h"
#include "engine/render/ParticleSystem.h"
#include "foundation/numbers/Numbers.h"
#include "office/games/AutopeliManager.h"
#include "office/looks/ToimistoAutoObj.h"
#include "sound/MusicManager.h"

DEFINE_COMPONENT(AutopeliAuto)

namespace {

constexpr double STEP = 1.0 / 240;
constexpr double LONGEST_FRAME = 0.1;
constexpr float RUN_UP = 10;
constexpr float GRAVITY = 5;
constexpr float RAMP_TURN = 25;  // degrees a unit of road
constexpr float STEERING = 9;    // degrees that it turns for a lane
constexpr float BOOST = 3.5f, BRAKE = 0.8f;
constexpr const char* ENGINE = "AutopeliMoottori";

}  // namespace

Vector2 AutopeliAuto::Suunta(float kulma) {
    return Vector2::Towards(kulma);
}

void AutopeliAuto::Setup(const AutopeliRata& uusiRata, float alkunopeus) {
    rata = uusiRata;
    makinopeus = alkunopeus;
    kulma = rata.maenkulma;
    paikka = Object().LocalPosition().XY() - Suunta(kulma) * RUN_UP;
    Nayta(0);
}

void AutopeliAuto::AsetaUlkonako(const Template<GameObject>& auton) {
    omaAuto->SetActive(false);
    Ref<GameObject> look = auton.Make(autoAnchor);
    Ref<ToimistoAutoObj> car = look->Get<ToimistoAutoObj>();
    if (!car) return;
    car->SetupAutopeliin();
    // Its back stands where the car does.
    look->SetLocalPosition(Vector2{car->LaskeAnchorSiirrettavaMaara() * 1.5f, 0});
    for (const Ref<RotationAnimaatio>& wheel : look->GetAllBelow<RotationAnimaatio>()) wheel->Kaynnista();
}

void AutopeliAuto::Liiku(float seconds) {
    ajamatta += std::min(double(seconds), LONGEST_FRAME);
    for (; ajamatta >= STEP && autotila != Autotilat::meressa; ajamatta -= STEP) Askel();
    Nayta(float(ajamatta));
    SaadaMoottori();
}

void AutopeliAuto::Askel() {
    SiirryKaistalle();
    if (autotila == Autotilat::hypannyt) {
        Lenna();
    } else {
        Aja();
    }
}

void AutopeliAuto::Aja() {
    const float matka = makinopeus * float(STEP);
    makinopeus += makikiihtyvyys * float(STEP);
    if (autotila == Autotilat::kaantyyJaHyppaa) kulma = std::min(kulma + RAMP_TURN * matka, rata.hyppykulma);
    paikka += Suunta(kulma) * matka;
    if (autotila == Autotilat::laskeeMakea) {
        autopeli->KeraaAutonAlta(paikka, kaistaKertyma);
        if (paikka.x <= rata.hyppykohta.x) return;
        autotila = Autotilat::kaantyyJaHyppaa;
        if (nKaista == 1) VaihdaKaistaa();
    } else if (paikka.x > rata.gravityKohta.x) {
        Hyppaa();
    }
}

void AutopeliAuto::Hyppaa() {
    autotila = Autotilat::hypannyt;
    const Vector2 suunta = Suunta(rata.hyppykulma);
    v_x = makinopeus * suunta.x;
    v_y = makinopeus * suunta.y;
    poly->Stop();
    Log::Info("Using angle of {} with v_x, v_y ({},{})", rata.hyppykulma, v_x, v_y);
    autopeli->OnHypatty();
}

void AutopeliAuto::Lenna() {
    v_y -= GRAVITY * float(STEP);
    paikka += Vector2{v_x, v_y} * float(STEP);
    kulma = Vector2{v_x, v_y}.Angle();
    if (paikka.y >= rata.vedenpinta) return;
    autotila = Autotilat::meressa;
    MusicManager::Instance()->StopSound(ENGINE);
    Object().SetActive(false);
    autopeli->OnAutoMeressa(paikka);
}

// -- lanes --

void AutopeliAuto::OnNayttoPainettu() {
    if (autotila == Autotilat::laskeeMakea) VaihdaKaistaa();
}

void AutopeliAuto::VaihdaKaistaa() {
    nKaista = 1 - nKaista;
    kaistaNopeus = std::sqrt(makinopeus) + 3;
}

void AutopeliAuto::SiirryKaistalle() {
    const float kohde = float(nKaista) * rata.kaistaSiirtyma, matka = kaistaNopeus * float(STEP);
    kaistaKertyma += std::clamp(kohde - kaistaKertyma, -matka, matka);
}

// -- what lies on them --

void AutopeliAuto::OnKeratty(AutopelinKerattavanTyypit tyyppi) {
    if (tyyppi == AutopelinKerattavanTyypit::hidaste) {
        makinopeus *= BRAKE;
        MusicManager::PlaySoundNow("Freeze");
        hidasteJaa->Play();
        return;
    }
    makinopeus += BOOST;
    MusicManager::Instance()->PlayWithPitch("PongPowerup", 1 + 1.5f * Clamp01((makinopeus - 4) / 35));
    boostLiekki->Play();
}

// -- what is seen --

void AutopeliAuto::Nayta(float secondsSinceStep) {
    const bool lentaa = autotila == Autotilat::hypannyt;
    const Vector2 nopeus = lentaa ? Vector2{v_x, v_y} : Suunta(kulma) * makinopeus;
    naytettavaPaikka = autotila == Autotilat::meressa ? paikka : paikka + nopeus * secondsSinceStep;
    Object().SetLocalPosition(naytettavaPaikka + Suunta(kulma + 90) * kaistaKertyma);
    const float ohjaus = (float(nKaista) - kaistaKertyma / rata.kaistaSiirtyma) * STEERING;
    Object().SetAngle(kulma + ohjaus);
    // What is thrown up, and what flies past, tells how fast it is.
    poly->rate = makinopeus * 0.8f;
    viima->rate = autotila == Autotilat::meressa ? 0 : std::max(0.0f, makinopeus - 12) * 1.2f;
    viima->Object().SetAngle(kulma);
}

// -- what is heard --

void AutopeliAuto::KaynnistaMoottori() {
    MusicManager::PlaySoundNow("CarStart");
    SaadaMoottori();
    MusicManager::Instance()->PlaySoundLoop(ENGINE);
}

// In the air its wheels meet nothing.
void AutopeliAuto::SaadaMoottori() {
    AClipObj* engine = MusicManager::Instance()->HaeAClipObj(ENGINE);
    if (!engine) return;
    const float kierrokset = 0.6f + makinopeus / 30 + (autotila == Autotilat::hypannyt ? 0.5f : 0);
    engine->aSource->SetPitch(std::min(kierrokset, 2.8f));
}

void AutopeliAuto::OnDestroy() {
    if (MusicManager::HasInstance()) MusicManager::Instance()->StopSound(ENGINE);
}
