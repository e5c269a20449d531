#include "economy/skills/SkillTreeControl.h"

#include <algorithm>

#include "core/DataControl.h"
#include "core/inventory/Inventory.h"
#include "core/inventory/RewardHolder.h"
#include "core/save/SaveS.h"
#include "economy/UpgradeControl.h"
#include "engine/data/Define.h"
#include "foundation/lists/Lists.h"
#include "foundation/texts/Localization.h"
#include "progression/UnlockPoints.h"
#include "shop/KauppaYleiset.h"
#include "shop/analytics/Analytics.h"
#include "sound/MusicManager.h"
#include "tasks/tutorial/TutorialControl.h"
#include "tasks/tutorial/TutorialSaveData.h"
#include "ui/rewards/CoinSplash.h"

DEFINE_RECORD(SkillTreeTiedot)
DEFINE_COMPONENT(SkillTreeControl)

namespace {
const DataFile<PowerupSkillsData> skillsData("skills");

const std::string& IdOfNode(const std::unique_ptr<SkillTreeNode>& node) {
    return node->data.ID;
}

}  // namespace

const PowerupSkillsData& SkillTreeControl::Data() {
    return *skillsData;
}

void SkillTreeControl::Init() {
    for (const SkillTreeData& data : Data().powerupSkillTreeData) BuildTree(data);
    Load();
    if (IsSkillTreeUnlocked() && !SaveS::HasKey(UNLOCKED_KEY)) SaveS::SetKey(UNLOCKED_KEY, 1);
    inited = true;
}

void SkillTreeControl::BuildTree(const SkillTreeData& data) {
    SkillTree& tree = skillTrees.emplace_back(SkillTree{&data, {}});
    for (const NodeData& node : data.nodeData) {
        if (FindBy(tree.nodes, &IdOfNode, node.skillData.ID)) {
            Log::Error("Found duplicate ID {} for skill {}.\nIDs should be unique.", node.skillData.ID,
                       ToText(node.skillData.skillType));
        }
        tree.nodes.push_back(std::make_unique<SkillTreeNode>(node.skillData));
        nodeForType[node.skillData.skillType] = tree.nodes.back().get();
    }
    for (std::size_t i = 0; i < tree.nodes.size(); ++i) {
        for (const PrequisiteSkillData& prerequisite : data.nodeData[i].prerequisites) {
            const auto* first = FindBy(tree.nodes, &IdOfNode, prerequisite.skill);
            if (!first) {
                Log::Error("Skill {} waits for {}, which its tree doesn't have", data.nodeData[i].skillData.ID,
                           prerequisite.skill);
                continue;
            }
            (*first)->unlocks.push_back(tree.nodes[i].get());
            tree.nodes[i]->prerequisites.emplace_back(first->get(), prerequisite.requiredLevel);
        }
    }
}

// -- saving --

// What has been taken out of the game since is left out.
void SkillTreeControl::Load() {
    auto saved = SaveS::GetFile<SkillTreeTiedot>(SAVE_FILE_NAME);
    hintaTaso = saved->hintaTaso;
    for (const SKillTreeSaveData& savedTree : saved->treeSaveData) {
        SkillTree* tree = FindBy(
            skillTrees, [](const SkillTree& known) { return known.data->ID; }, savedTree.ID);
        if (!tree) continue;
        for (const NodeSaveData& savedNode : savedTree.nodeSaveData) {
            if (auto* node = FindBy(tree->nodes, &IdOfNode, savedNode.ID))
                (*node)->SetCurrentLevel(savedNode.CurrentLevel);
        }
    }
}

void SkillTreeControl::TallennaTiedot() const {
    if (skillTrees.empty()) {
        Analytics::Log(fmt::format("SkillTreeControl treeSavedData on tyhjä, hintaTaso: {}", hintaTaso));
        Log::Error("Ei tallennettu skilltree tietoja, koska jotain pahasti pielessa!");
        return;
    }
    auto saved = SaveS::GetFile<SkillTreeTiedot>(SAVE_FILE_NAME);
    saved->hintaTaso = hintaTaso;
    saved->treeSaveData.clear();
    for (const SkillTree& tree : skillTrees) {
        SKillTreeSaveData& savedTree = saved->treeSaveData.emplace_back(SKillTreeSaveData{tree.data->ID, {}});
        for (const auto& node : tree.nodes) savedTree.nodeSaveData.push_back({node->data.ID, node->CurrentLevel()});
    }
}

// -- the trees --

std::vector<SkillTreeNode*> SkillTreeControl::AllNodes() const {
    std::vector<SkillTreeNode*> nodes;
    for (const SkillTree& tree : skillTrees) {
        for (const auto& node : tree.nodes) nodes.push_back(node.get());
    }
    return nodes;
}

SkillTreeNode* SkillTreeControl::GetNode(SkillType skillType) const {
    auto node = nodeForType.find(skillType);
    return node == nodeForType.end() ? nullptr : node->second;
}

int SkillTreeControl::GetLevel(SkillType skillType) const {
    if (!inited) Log::Error("Trying to get skill level when skill tree is not inited");
    const SkillTreeNode* node = GetNode(skillType);
    return inited && node ? node->CurrentLevel() : 0;
}

bool SkillTreeControl::CanLearn() const {
    const int points = DataControl::Inventory().PowerPoints();
    bool isAnyLeft = false;
    for (const SkillTreeNode* node : AllNodes()) {
        if (!node->IsActive() || (node->data.skillType == SkillType::RainbowBalloon && !RainbowBalloonUnlocked()))
            continue;
        if (node->data.upgradeCost <= points) return true;
        isAnyLeft = true;
    }
    return isAnyLeft && OnkoVaraa(PowerPointOstoHinta());
}

bool SkillTreeControl::IsSkillTreeUnlocked() const {
    return DataControl::UnlockPoints().skillTree.IsUnlocked() || SaveS::HasKey(UNLOCKED_KEY) ||
           SaveS::HasKey(NEW_TREES_KEY) || TutorialSuoritettu();
}

bool SkillTreeControl::TutorialSuoritettu() {
    return TutorialControl::SaveData()->IsSkillTreeTutorialCompleted;
}

// -- power points for sale --

BigDouble SkillTreeControl::PowerPointOstoHinta() const {
    const std::vector<BigDouble>& prices = Data().powerPointsCoinsOstoHinnat;
    const int count = static_cast<int>(prices.size());
    if (hintaTaso < count) return prices[hintaTaso];
    return *std::ranges::max_element(prices) * BigDouble(1, 400LL * (hintaTaso - count) + 400);
}

bool SkillTreeControl::BuyPowerPoint(const BigDouble& hinta, Vector2 splashViewportPos) {
    Inventory& inventory = DataControl::Inventory();
    if (!OnkoVaraa(hinta)) return false;
    ++hintaTaso;
    inventory.ConsumeCoins(hinta);
    CoinSplash::Aloita({RewardType::powerPoint, 1}, splashViewportPos);
    MusicManager::PlaySoundNow("Osto_Kassakone");
    return true;
}

void SkillTreeControl::BuyPowerPoints(const PowerPointDiamondPurchase& pack, Vector2 splashViewportPos) {
    const auto give = [&pack, splashViewportPos] {
        constexpr int mostIcons = 30;
        const int amount = pack.powerPointsMaara;
        CoinSplash::Aloita(RewardHolder(RewardType::powerPoint, amount), splashViewportPos,
                           std::min(amount, mostIcons));
        MusicManager::PlaySoundNow("Osto_Kassakone");
        Analytics::DiamondsSpentEvent(fmt::format("Powerpoints {}", amount), fmt::format("Powerpoints_{}", amount),
                                      pack.timanttiHinta, "Powerpoints");
    };
    KauppaYleiset::AloitaOsto({fmt::format("<sprite=3>{}", pack.powerPointsMaara), pack.timanttiHinta}, give, {},
                              pack.kauppaKuva, Localization::FromKey("purchase power points"));
}

// -- the rainbow balloon --

int SkillTreeControl::PowerPointsSpent() const {
    int spent = 0;
    for (const SkillTreeNode* node : AllNodes()) spent += node->data.upgradeCost * node->CurrentLevel();
    return spent;
}

int SkillTreeControl::RainbowBalloonPowerPointsNeeded() const {
    int needed = 0;
    for (const SkillTreeNode* node : AllNodes()) {
        if (node->data.skillType != SkillType::RainbowBalloon) needed += node->data.upgradeCost * node->data.maxLevel;
    }
    return needed;
}

bool SkillTreeControl::RainbowBalloonUnlocked() const {
    const SkillTreeNode* balloon = GetNode(SkillType::RainbowBalloon);
    if (!balloon) return false;
    return balloon->IsCompleted() ||
           std::ranges::all_of(AllNodes(), [&](auto* node) { return node == balloon || node->IsCompleted(); });
}

// -- starting over --

int SkillTreeControl::RefundOfReset() const {
    const SkillTreeNode* balloon = GetNode(SkillType::RainbowBalloon);
    return PowerPointsSpent() - (balloon ? balloon->data.upgradeCost * balloon->CurrentLevel() : 0);
}

void SkillTreeControl::ResetTreesAndRefundPowerPoints() {
    const int price = Data().skillTreeResetHinta;
    if (!KauppaYleiset::PayWithDiamonds(price)) return;
    const int refund = RefundOfReset();
    for (SkillTreeNode* node : AllNodes()) {
        if (node->data.skillType != SkillType::RainbowBalloon) node->Reset();
    }
    DataControl::Inventory().AddPowerPoints(refund);
    UpgradeControl::Instance()->PaivitaSkillTreeEdut();
    TallennaTiedot();
    Analytics::DiamondsSpentEvent("Skill tree reset", "Skill_Tree_Reset", price, "Powerpoints");
}
