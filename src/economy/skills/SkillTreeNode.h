#pragma once

#include <string>
#include <utility>
#include <vector>

#include "economy/skills/SkillsData.h"
#include "engine/objects/Event.h"

// One skill of a tree, and how far the player has learnt it.
class SkillTreeNode {
public:
    explicit SkillTreeNode(const SkillData& data) : data(data) {}

    const SkillData& data;
    std::vector<std::pair<SkillTreeNode*, int>> prerequisites;  // with the level that each must have
    std::vector<SkillTreeNode*> unlocks;                        // those that wait for this one

    int CurrentLevel() const { return currentLevel; }
    void SetCurrentLevel(int level);
    Event<SkillTreeNode&> OnLevelChanged;

    bool IsCompleted() const { return currentLevel >= data.maxLevel; }
    // Whether the next level can be learnt now, if there are power points for it.
    bool IsActive() const;

    // Learns the next level for power points. Says no, and takes none, if they don't suffice or there is no next level.
    bool PurchaseLevel();
    void AddLevel();
    void Reset() { SetCurrentLevel(0); }

    // For the player: what it is good for, now and with the next level.
    std::string Description() const;
    std::string UpgradeMuotoilu(double alkutaso, double lopputaso, const SkillData& tiedot) const;
    static std::string TasoMuotoilu(const SkillData& tiedot, double taso);

private:
    int currentLevel = 0;
};
