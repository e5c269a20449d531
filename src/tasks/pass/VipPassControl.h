#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/data/Enum.h"
#include "engine/numbers/Geometry.h"
#include "engine/objects/Event.h"
#include "engine/routines/Routine.h"
#include "foundation/objects/SingletonDestroy.h"
#include "mine/LevelContent.h"
#include "tasks/pass/VipPassSaveData.h"

class Timer;
struct Card;

// Of one reward of a rank: out of reach, waiting for the premium pass, the player's if he takes it, or taken.
ENUM(VipPassRewardState, locked, rankReached, canClaim, claimed)

// The season pass. For thirty days the player climbs its ranks with the experience that quests bring, and each rank has
// a reward for everybody and one for holders of the premium pass. Then the season ends, with the premium pass and all
// that wasn't claimed, and the next one begins.
//
// The season runs from the game's first start on, also before the player sees anything of it. It stands still in an
// event; what is delivered there waits in the shared save.
class VipPassControl : public SingletonDestroy<VipPassControl> {
public:
    static constexpr double PassResetDuration = VipPassSaveData::PassRankSaveData::WHOLE_SEASON;

    // The quests, which are saved with it, start it in the main game.
    void Init(const VipPassSaveData::PassRankSaveData& saveData);
    bool Inited() const { return inited; }
    VipPassSaveData::PassRankSaveData GetSaveData() const;

    static bool IsPremiumActive();
    // Whether the player may see it. Until then his quests don't count.
    static bool IsUnlocked();

    // -- ranks --

    // The highest that the player has reached, from 1; beyond the last one lie the bonus levels.
    const LevelContent& RankLevel() const { return *rankLevel; }
    const std::vector<VipPassRankData>& Ranks() const { return ranks; }
    bool HasReachedMaxRank() const { return rankLevel->Level() >= static_cast<int>(ranks.size()); }
    void AddRankXp(int xp);
    // The next rank can be bought for diamonds. Says no if that rank isn't the next one, or if he has too few: then he
    // is offered more.
    int GetRankPurchasePrice() const;
    bool BuyRank(int rank);
    // It is paid by now.
    void PurchaseRank();

    // -- rewards: these two give what can be claimed, once, and let it fly from that point of the screen --

    void ClaimReward(bool isPremium, int rank, Vector2 start);
    void ClaimBonusReward(Vector2 start);
    VipPassRewardState GetRewardState(bool isPremium, int rank) const;
    int BonusClaimedRewards() const { return bonusClaimedRewards; }
    int GetUnclaimedRewardsCount() const;
    int GetUnclaimedBonusRewardsCount() const;

    // -- the premium pass --

    // It was paid for, wherever the player is.
    void PurchasePremiumPass();
    void SetPremiumPassState(bool active);

    // -- the season --

    const std::shared_ptr<Timer>& PassResetTimer() const { return passResetTimer; }
    static double SecondsLeft();
    void ResetPass();

    int EventQuestClaimedRewards = 0;  // the quests count them

    Event<> OnVipPassUnlock, OnVipPassReset, OnPremiumPassPurchase, OnRankUp, OnRankXpAdded;
    Event<bool> OnPremiumPassStateChange;  // whether it is active
    Event<bool, int> OnRewardClaim;        // whether it is a premium one, and its rank
    Event<> OnBonusRewardClaim;

private:
    void InitNewRanks(const VipPassRanksData& ranksData);
    void InitRanks(std::vector<VipPassRankData> newRanks, int loadRank, double loadXp, const std::string& loadID);
    void InitPassResetTimer(double initTime);
    void KeepSeason();
    const Card& GetLeastOwnedCard() const;
    static void Give(const RewardHolder& reward, Vector2 start);
    void OnRankLevelUp() { OnRankUp(); }
    void OnRankXpAdd() { OnRankXpAdded(); }
    Routine<> TakeWhatEventsBrought();

    bool inited = false;
    std::string ranksID;
    std::vector<VipPassRankData> ranks;
    std::unique_ptr<LevelContent> rankLevel;
    std::vector<int> freeClaimedRewards, premiumClaimedRewards;
    int bonusClaimedRewards = 0;
    std::shared_ptr<Timer> passResetTimer;

    METHODS(AddRankXp, PurchasePremiumPass, ResetPass)
    COMPONENT(VipPassControl, Component)
};
