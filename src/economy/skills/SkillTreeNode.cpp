#include "economy/skills/SkillTreeNode.h"

#include <algorithm>

#include "core/DataControl.h"
#include "core/inventory/Inventory.h"
#include "core/settings/Haptics.h"
#include "economy/UpgradeControl.h"
#include "foundation/texts/FormatExtensions.h"
#include "shop/analytics/Analytics.h"
#include "sound/MusicManager.h"

namespace {
std::string Green(const std::string& text) {
    return "<color=green>" + text + "</color>";
}
}  // namespace

void SkillTreeNode::SetCurrentLevel(int level) {
    currentLevel = level;
    OnLevelChanged(*this);
}

bool SkillTreeNode::IsActive() const {
    return !IsCompleted() && std::ranges::all_of(prerequisites, [](const auto& prerequisite) {
        return prerequisite.first->CurrentLevel() >= prerequisite.second;
    });
}

bool SkillTreeNode::PurchaseLevel() {
    Inventory& inventory = DataControl::Inventory();
    if (IsCompleted() || inventory.PowerPoints() < data.upgradeCost) return false;
    AddLevel();
    inventory.ConsumePowerPoints(data.upgradeCost);
    MusicManager::PlaySoundNow("SkillTreeLevelUp");
    Haptics::MediumFeedback();
    Analytics::DesignEvent(fmt::format("SkillTree:{}:Level_{}", data.name.EN_Value(), currentLevel), 0);
    return true;
}

void SkillTreeNode::AddLevel() {
    if (IsCompleted()) return;
    SetCurrentLevel(currentLevel + 1);
    UpgradeControl::Instance()->PaivitaSkillTreeEtu(data.skillType);
}

std::string SkillTreeNode::Description() const {
    const UpgradeControl& hub = *UpgradeControl::Instance();
    return data.description.Value() + "\n" +
           UpgradeMuotoilu(hub.HaeSkillTreeEtu(data.skillType, currentLevel, true),
                           hub.HaeSkillTreeEtu(data.skillType, currentLevel + 1, true), data);
}

std::string SkillTreeNode::UpgradeMuotoilu(double alkutaso, double lopputaso, const SkillData& tiedot) const {
    if (tiedot.ignoreEtuDescription) {
        return IsCompleted() ? Green(Localization::FromKey("skill ui active")) : "";
    }
    const std::string now = TasoMuotoilu(tiedot, alkutaso);
    if (IsCompleted()) return Green(now);
    const std::string next = Green(TasoMuotoilu(tiedot, lopputaso));
    return tiedot.ignoreEkanEdunDesc && currentLevel == 0 ? next : now + " -> " + next;
}

std::string SkillTreeNode::TasoMuotoilu(const SkillData& tiedot, double taso) {
    // Near the whole price, each tenth of a percent counts.
    const bool isNearWhole = tiedot.IsDiscount() && taso > 0.9f;
    const auto decimals = isNearWhole ? std::optional(1) : DecimalsOfGrowth(taso, tiedot.descMuotoilu);
    return Format(taso, tiedot.descMuotoilu, decimals, true);
}
