#include "ui/BadgeUI.h"

#include <algorithm>
#include <map>

#include "core/DataControl.h"
#include "core/GameStats.h"
#include "core/PeliControl.h"
#include "core/SaveS.h"
#include "core/inventory/Inventory.h"
#include "economy/shop/AutobuyButton.h"
#include "economy/shop/MineShopUI.h"
#include "economy/skills/SkillTreeControl.h"
#include "engine/data/Define.h"
#include "engine/ui/Text.h"
#include "foundation/FormatExtensions.h"
#include "office/looks/LooksNews.h"
#include "progression/brains/BrainsKauppaUI.h"
#include "progression/cards/CardHelpers.h"
#include "progression/space/GalaxyViewUI.h"
#include "tasks/TaskController.h"
#include "tasks/pass/VipPassControl.h"
#include "tasks/quests/Quest.h"
#include "tasks/races/Race.h"
#include "ui/stats/Achievements.h"

DEFINE_COMPONENT(BadgeUI)

namespace {

// Whether something new waits there.
const std::map<BadgeReason, bool (*)()> badgeNews = {
    {BadgeReason::newMineShop, [] { return SaveS::HasKey(MineShopUI::NEWS_KEY); }},
    {BadgeReason::newSkillTrees, [] { return SaveS::HasKey(SkillTreeControl::NEW_TREES_KEY); }},
    {BadgeReason::powerPoint,
     [] {
         return SkillTreeControl::TutorialSuoritettu() &&
                OnkoVaraa(SkillTreeControl::Instance()->PowerPointOstoHinta());
     }},
    {BadgeReason::freeAutobuy, AutobuyButton::ShowNotification},
    {BadgeReason::newGalaxy, [] { return !PeliControl::IsEvent && DataControl::PC().CanChangeGalaxy(); }},
    {BadgeReason::galaxyMilestone, GalaxyViewUI::IsMilestoneWaiting},
    {BadgeReason::newCards, [] { return SaveS::HasKey(Inventory::NEW_CARDS_KEY); }},
    {BadgeReason::brains, BrainsKauppaUI::HasClaimableUpgrades},
    {BadgeReason::newOfficeLooks, LooksNews::IsOfficeNew},
    {BadgeReason::newWardrobe, LooksNews::IsWardrobeNew},
    {BadgeReason::mainTask,
     [] {
         const SuoritettavaTask* task = TaskController::Instance()->GetCurrentMainTask();
         return task && task->IsCompleted();
     }},
    {BadgeReason::quests,
     [] {
         return std::ranges::any_of(TaskController::Instance()->Quests,
                                    [](const auto& quest) { return quest->CanBeClaimed(); });
     }},
    {BadgeReason::race, [] {
         const std::shared_ptr<Race>& race = TaskController::Instance()->ActiveRace;
         return race && race->HasUnclaimedRewards();
     }}};

// How many things can be claimed there.
const std::map<BadgeReason, int (*)()> badgeCounts = {
    {BadgeReason::achievements, Achievements::UnclaimedStatistics},
    {BadgeReason::newOres, [] { return Inventory::Stats().UusiaOrejaLunastamatta(); }},
    {BadgeReason::cardsToRaise, CardHelpers::CardsToRaise},
    {BadgeReason::passRewards, [] {
         const VipPassControl& pass = *VipPassControl::Instance();
         return pass.Inited() ? pass.GetUnclaimedRewardsCount() : 0;
     }}};

}  // namespace

void BadgeUI::Init() {
    Refresh();
    CallLater(&BadgeUI::Refresh, 0.5f, 0.5f);
}

void BadgeUI::Refresh() {
    int count = 0;
    bool hasNews = false;
    for (BadgeReason reason : reasons) {
        if (auto counted = badgeCounts.find(reason); counted != badgeCounts.end()) {
            count += counted->second();
        } else {
            hasNews = hasNews || badgeNews.at(reason)();
        }
    }
    Object().SetActive(count > 0 || hasNews);
    Object().GetBelow<Text>()->SetText(count > 0 ? MuotoileLuku(count) : "!");
}
