#include "mine/MineCart.h"

#include "engine/data/Define.h"
#include "foundation/Unbuilt.h"

DEFINE_COMPONENT(MineCart)

namespace {
const DataFile<MineCartTrack> cartTrack("mine/cart");
}

void MineCart::LoadAndBringNewOre(Ref<OreObj>) {
    UNBUILT;
}

void MineCart::TyhjaKaivosTapatty() {
    UNBUILT;
}

void MineCart::ResetToStart() {
    UNBUILT;
}

void MineCart::SetCooldown(float) {
    UNBUILT;
}

const MineCartTrack& MineCart::Track() {
    return *cartTrack;
}

float MineCart::KarrynNopeuskerroin(float mainausaika) {
    const MinMax& range = Track().nopeuskerroin;
    return std::clamp(Track().hidasMainausaika / mainausaika, range.min, range.max);
}

float MineCart::KarrynAnimaationKesto(float mainausaika) {
    const MineCartTrack& track = Track();
    float length =
        (track.kaantokohta - track.vasPaatykohta).Length() + (track.pudotuskohta - track.kaantokohta).Length();
    return length / (track.nopeus * KarrynNopeuskerroin(mainausaika));
}

float MineCart::BlokinLentoanimaationKesto(float mainausaika) {
    const MinMax& speeds = Track().nopeuskerroin;
    float slowness = (speeds.max - KarrynNopeuskerroin(mainausaika)) / (speeds.max - speeds.min);
    return Track().blokinLentoaika.SuhteellinenArvo(slowness);
}

float MineCart::AnimKestoYhteensa(float mainausaika) {
    return KarrynAnimaationKesto(mainausaika) + BlokinLentoanimaationKesto(mainausaika);
}
