#include "world/people/Character.h"

#include "engine/data/Define.h"
#include "engine/objects/PerRun.h"
#include "foundation/lists/Lists.h"
#include "foundation/time/IntervalTimerRandom.h"
#include "world/people/Deck.h"
#include "world/street/Spawner.h"
#include "world/street/SpawnerData.h"

DEFINE_COMPONENT(Character)

namespace {

const std::vector<CharacterAlias>& Looks() {
    static const std::vector<CharacterAlias> none;
    const Asset<PasserByData>& people = Spawner::Data().passerByData;
    return people ? people->passerBySprites : none;
}

}  // namespace

void Character::OnStart() {
    if (useAutoInit && !inited) Init();
}

void Character::Init() {
    movementAnimation->OnAnimaatioPaadyssa.Add(this, &Character::OnMovementEnded);
    movementAnimation->onLiikeKaannytty.Add(this, &Character::OnTurned);
    if (dialogue.loop && dialogue.dialogi) {
        talkTimer = IntervalTimerRandom::Start(dialogue.delay);
        talkTimer->OnInterval = {this, &Character::TalkFromDialogRandom};
    }
    if (initWithRandomCustomizations) SetRandomCustomizations();
    inited = true;
}

void Character::OnDestroy() {
    if (talkTimer) talkTimer->StopTimer();
}

void Character::Remove() {
    World::Destroy(&Object());
}

// -- looks --

void Character::SetRandomCustomizations() {
    if (customizationModule) return customizationModule->SetRandomCustomizations();
    static PerRun<Deck> faces;
    if (!Looks().empty()) SetCustomizationsByIndex(faces->Deal(static_cast<int>(Looks().size())));
}

void Character::SetCustomizationsByIndex(int vaateIndeksi) {
    oldCustomizationInd = vaateIndeksi;
    if (!Looks().empty()) Wear(GetSafe(Looks(), vaateIndeksi));
}

void Character::Wear(const CharacterAlias& look) {
    standing = look.sprite;
    if (speechModule) speechModule->Object().SetLocalPosition(Vector2{0, Height()});
    if (legsSpriteAnimation) {
        std::vector<Asset<Sprite>> walk = look.WalkingPictures();
        wayPerPicture = look.askel / static_cast<float>(std::max<size_t>(walk.size(), 1));
        legsSpriteAnimation->VaihdaSpritet(std::move(walk));
    }
    Walk(state == CharacterState::kavelee);
}

float Character::Height() const {
    if (customizationModule) return customizationModule->Height();
    constexpr float tallest = 1.85f;  // what sticks out above that isn't his head
    return standing ? std::min(standing->drawn.max.y * standing->size.y, tallest) : 0;
}

// -- on his way --

void Character::MoveTo(float x, float y, float speed) {
    movementAnimation->AsetaUudetKohdat({Object().Position().XY(), {x, y}});
    movementAnimation->AsetaVakionopeus(speed);
    constexpr float fastestPicture = 0.03f;
    if (legsSpriteAnimation) legsSpriteAnimation->AsetaValiaika(std::max(wayPerPicture / speed, fastestPicture));
    movementAnimation->InitJaAloitaAlusta();
    OnMovementStarted();
}

void Character::OnMovementStarted() {
    Walk(true);
}

void Character::OnMovementEnded() {
    Walk(false);
    OnCharacterMovementEnded(this);
}

void Character::Walk(bool walks) {
    state = walks ? CharacterState::kavelee : CharacterState::idle;
    if (walks) {
        if (breathing) breathing->Nollaa();
        if (legsSpriteAnimation) legsSpriteAnimation->Kaynnista();
        return;
    }
    if (legsSpriteAnimation) legsSpriteAnimation->Nollaa();
    if (standing) bodyRenderer->SetSprite(standing);
    if (breathing) breathing->Kaynnista();
}

void Character::OnTurned() {
    if (speechModule) speechModule->AsetaPaikat();
}

// -- what he says --

void Character::Talk(const std::string& viesti, float kesto) {
    if (speechModule) speechModule->Kaynnista(viesti, kesto);
}

void Character::CryOut(const std::string& viesti, float kesto) {
    if (speechModule) speechModule->Kaynnista(viesti, kesto, true);
}

void Character::Talk(const Dialog& dialog) {
    const float usual = dialogue.dialogi ? dialogue.dialogi->duration : dialog.kesto;
    Talk(dialog.teksti, dialog.ovrrideKesto ? dialog.kesto : usual);
}

void Character::TalkFromDialogRandom() {
    const Dialog* line = dialogue.dialogi ? dialogue.dialogi->HaeRandom() : nullptr;
    if (line) Talk(*line);
}
