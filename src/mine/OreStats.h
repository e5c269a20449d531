#pragma once

#include <optional>
#include <string>

#include "core/save/SavedKey.h"
#include "mine/data/OreData.h"

// The ore that is being mined, as it is saved.
struct OreSaveData {
    static inline const SavedKey KEY{"LastOreData", Lives::UntilNextPlanet};

    int oreIndex = 0;
    ::OreType oreType = OreType::normal;
    BigDouble damageDealt;
    FIELDS(oreIndex, oreType, damageDealt)

    // Reads what OreStats::GetSaveJson has written; nothing from any other text.
    static std::optional<OreSaveData> TryParse(const std::string& json);
    const OreData& Ore() const;
};

// How much of an ore is broken by now. In a frozen mine it lies under ice, which breaks first.
class OreStats {
public:
    static constexpr double FrozenLayerMaxHPDivisor = 15;

    // Artifacts never freeze.
    OreStats(const OreData& oreData, BigDouble startDamageDealt, bool setFrozen, bool usedMultioreAbility);

    const OreData& Data() const { return *data; }
    bool IsFrozen() const { return isFrozen; }
    const bool IsMultioreAbilityOre;
    const BigDouble StartHP;

    // Of the ice, as long as there is some: the same holds for all that follows.
    BigDouble MaxHP() const;
    BigDouble TargetDamageDealt() const { return isFrozen ? frozenDamageDealt : damageDealt; }
    void AddDamage(BigDouble damage) { (isFrozen ? frozenDamageDealt : damageDealt) += damage; }
    BigDouble HPLeft() const { return BigDouble::Max(MaxHP() - TargetDamageDealt(), 0); }
    // 1 or more once it is through.
    float PercentageMined() const;
    bool IsFullyMined() const;
    // Seconds that the miners take for all of it, and for what is left.
    BigDouble TimeToMine() const;
    BigDouble TimeLeftToMine() const;

    void OnIceLayerMined() { isFrozen = false; }

    std::string ToString() const { return data->nimi; }
    std::string GetSaveJson() const;

private:
    const OreData* data;
    BigDouble damageDealt, frozenDamageDealt;
    bool isFrozen;
};
