#include "mine/OreStats.h"

#include <limits>

#include "core/DataControl.h"
#include "economy/UpgradeControl.h"
#include "economy/powerups/PowerupControl.h"
#include "engine/data/Define.h"
#include "mine/Kaivos.h"
#include "mine/MineValues.h"
#include "mine/data/OresData.h"

namespace {

// Without miners it takes very long, but no ore takes for ever.
BigDouble SecondsOfMiners(const BigDouble& hp) {
    return hp / (DataControl::Kaivos().mineValues->MinerDamageTotal + std::numeric_limits<float>::denorm_min());
}

}  // namespace

std::optional<OreSaveData> OreSaveData::TryParse(const std::string& json) try {
    OreSaveData data;
    Reader reader(KEY, Reader::Rules::Save);
    TypeOf<OreSaveData>().Read(DataNode::Parse(json), &data, reader);
    return data;
} catch (const std::exception&) {
    return {};
}

const OreData& OreSaveData::Ore() const {
    return DataControl::OresData().GetOreByIndex(oreType, oreIndex);
}

OreStats::OreStats(const OreData& oreData, BigDouble startDamageDealt, bool setFrozen, bool usedMultioreAbility)
    : IsMultioreAbilityOre(usedMultioreAbility),
      StartHP(oreData.MaxHP()),
      data(&oreData),
      damageDealt(startDamageDealt),
      isFrozen(setFrozen && oreData.OreType() != OreType::artifact) {}

BigDouble OreStats::MaxHP() const {
    BigDouble hp = isFrozen ? StartHP / FrozenLayerMaxHPDivisor : StartHP;
    bool isDiscounted = PowerupControl::Instance()->discount > 0;
    return isDiscounted ? hp * (1 - UpgradeControl::Instance()->ssOreHPDecrease) : hp;
}

float OreStats::PercentageMined() const {
    BigDouble hp = MaxHP();
    return hp > 0 ? (TargetDamageDealt() / hp).ToFloat() : 1;
}

bool OreStats::IsFullyMined() const {
    if (DataControl::Kaivos().TapFrenzyActive && PercentageMined() > 1 - UpgradeControl::Instance()->tfDestroyBlockHP) {
        return true;
    }
    // What rounding has lost counts as dealt.
    return TargetDamageDealt() * 1.00001 >= MaxHP();
}

BigDouble OreStats::TimeToMine() const {
    return SecondsOfMiners(MaxHP());
}

BigDouble OreStats::TimeLeftToMine() const {
    return SecondsOfMiners(HPLeft());
}

std::string OreStats::GetSaveJson() const {
    OreSaveData save{data->Ind(), data->OreType(), TargetDamageDealt()};
    return TypeOf<OreSaveData>().Write(&save).ToJson();
}
