#include "world/people/Ohikulkija.h"

#include "core/DataControl.h"
#include "engine/data/Define.h"
#include "foundation/lists/RandomPicks.h"
#include "foundation/objects/SceneObjects.h"
#include "progression/UnlockPoints.h"
#include "ui/effects/ParticleControl.h"
#include "world/camera/CameraControl.h"
#include "world/people/OhikulkijatControl.h"
#include "world/street/LayerLaajennukset.h"
#include "world/street/Spawner.h"
#include "world/street/SpawnerData.h"

DEFINE_COMPONENT(Ohikulkija)

void Ohikulkija::InitOhikulkija(OhikulkijatControl& control, OhikulkijaSetup newSetup) {
    ohikulkijatControl = &control;
    setup = std::move(newSetup);
    if (const auto& lines = Spawner::Data().passerByData->dialogs) {
        dialogue.dialogi = lines->Get(DialogType::PasserByComment);
    }
    if (InRushHour()) dialogue.loop = false;
    Init();
    SeuraavaLiike();
}

// The umbrella is only there when it rains.
void Ohikulkija::Wear(const CharacterAlias& look) {
    Character::Wear(look);
    sateenvarjo->SetEnabled(look.sateenvarjo);
    sateenvarjo->SetSprite(GetRandom(sateenvarjot));
    sateenvarjo->order = LayerLaajennukset::GlobalLayer(Object().Position().y) - 1;
    sateenvarjo->Object().SetLocalPosition(Vector2{0, Height()});
}

std::span<const PysahtymisPaikka> Ohikulkija::StopsAhead() const {
    const std::span<const PysahtymisPaikka> all = setup.pysahtymispaikat;
    // The one where he still stands counts too.
    const int past = kertojaPysahdytty - (State() == CharacterState::idle ? 1 : 0);
    return all.subspan(std::clamp<size_t>(std::max(past, 0), 0, all.size()));
}

void Ohikulkija::SeuraavaLiike() {
    const int stops = static_cast<int>(setup.pysahtymispaikat.size());
    const bool isBetweenStops = kertojaPysahdytty > 0 && kertojaPysahdytty < stops;
    const float speed = setup.nopeus * (InRushHour() && isBetweenStops ? 0.5f : 1);
    if (kertojaPysahdytty < stops) {
        const Vector2 stop = setup.pysahtymispaikat[kertojaPysahdytty].paikka;
        MoveTo(stop.x, stop.y, speed);
    } else {
        const MinMax street = OhikulkijatControl::WalkingAreaX();
        MoveTo(setup.vasToOik ? street.max : street.min, Object().Position().y, speed);
    }
}

void Ohikulkija::OnMovementEnded() {
    Character::OnMovementEnded();
    const int stop = kertojaPysahdytty++, stops = static_cast<int>(setup.pysahtymispaikat.size());
    if (stop >= stops) return Leave();
    const PysahtymisPaikka& here = setup.pysahtymispaikat[stop];
    if (here.Heitetaanko()) HeitaRahaa(here.heitettavaJuttu);
    CallLater(&Ohikulkija::SeuraavaLiike, here.pysahtymiskesto);
    if (!InRushHour() && BoolFromChance(0.1f)) TalkFromDialogRandom();
}

// Who hasn't come to the street's end was called away, and is off in a cloud of dust.
void Ohikulkija::Leave() {
    const MinMax street = OhikulkijatControl::WalkingAreaX();
    const Vector2 here = Object().Position().XY();
    if (std::abs(here.x - street.NearestBound(here.x)) > 0.1f) {
        ParticleControl::Instance()->Spawn("Tiehensa", here + Vector2{0, 0.7f});
    }
    ohikulkijatControl->OnOhikulkijaPaadyssa(*this);
    Remove();
}

void Ohikulkija::VieOhikulkijaPois() {
    kertojaPysahdytty = static_cast<int>(setup.pysahtymispaikat.size());
}

void Ohikulkija::TalkFromDialogRandom() {
    constexpr float earshot = 6;
    const float here = Object().Position().x;
    const CameraControl& camera = *CameraControl::Instance();
    if (std::abs(here - camera.Position().x) > Extents(camera.Cam()).x) return;  // no joke is wasted on nobody
    for (const Ref<Character>& other : World::FindAll<Character>(GameObject::Hidden::Skip)) {
        if (other->IsTalking() && std::abs(other->Object().Position().x - here) < earshot) return;
    }
    Character::TalkFromDialogRandom();
}

void Ohikulkija::HeitaRahaa(const RewardHolder& juttu) {
    if (!DataControl::UnlockPoints().passerbyThrow.IsUnlocked()) return;
    const bool isDiamond = juttu.tyyppi == RewardType::diamonds;
    const auto& lines = Spawner::Data().passerByData->dialogs;
    const auto occasion = isDiamond ? DialogType::PasserByDiamondThrow : DialogType::PasserByCoinThrow;
    const Dialog* line = lines ? lines->GetRandom(occasion) : nullptr;
    if (line && !InRushHour() && (isDiamond || BoolFromChance(0.5f))) Talk(line->teksti, line->kesto);

    const Vector2 from = Object().Position().XY();
    Spawner::HeitaLahistolle(juttu, from, from.x, setup.tila);
}
