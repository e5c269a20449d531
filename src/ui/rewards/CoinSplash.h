#pragma once

#include <functional>
#include <vector>

#include "core/inventory/RewardHolder.h"
#include "engine/data/Template.h"
#include "engine/numbers/Geometry.h"
#include "engine/routines/Routine.h"
#include "foundation/numbers/MinMax.h"
#include "foundation/objects/OnlyInScene.h"
#include "ui/rewards/SplashType.h"

class CoinSplashYleisUI;
class ObjectPool;
class SplashLiiku;

// How one kind of rewards flies to its counter.
struct CoinSplashAlias {
    SplashType type = SplashType::Coins;
    Template<SplashLiiku> prefabObj{"hud/FlyingReward"};
    Ref<GameObject> targetRect;              // the counter; while that is hidden, nothing can fly there
    Vector2 targetViewport;                  // where to, if there is none
    float alkuKesto = 0.4f;                  // seconds for bursting out,
    MinMax loppuKesto = MinMax(0.3f, 0.6f);  // and for homing in
    FIELDS(type, prefabObj, targetRect, targetViewport, alkuKesto, loppuKesto)
};

// Gives rewards to the player and lets him see it: icons burst out where he got them and fly to their counter, which
// counts up. Whoever calls this doesn't add the reward to the inventory himself, but for the office's experience.
//
// It can be called without a screen; then the reward is simply the player's. Points of the screen are shares of its
// width and height, from the lower left.
class CoinSplash : public OnlyInScene<CoinSplash> {
public:
    // With -1 as many icons as suit the amount. `kaytaYleisRewardUI` shows what has no counter of its own, or none on
    // the screen right now, with a small panel that comes up for it.
    static void Aloita(const RewardHolder& reward, Vector2 keskipisteViewport, int customSpawnattavatObjt = -1,
                       bool kaytaYleisRewardUI = false);
    static void Aloita(const std::vector<RewardHolder>& rewards, Vector2 keskipisteViewport,
                       int customSpawnattavatObjt = -1, bool kaytaYleisRewardUI = false);
    // The same from a point of the world.
    static void AloitaWorld(const RewardHolder& reward, Vector2 worldPos, int customSpawnattavatObjt = -1,
                            bool kaytaYleisRewardUI = false);
    static void AloitaWorld(const std::vector<RewardHolder>& rewards, Vector2 worldPos, int customSpawnattavatObjt = -1,
                            bool kaytaYleisRewardUI = false);
    // Where something of the screen's own lies, such as the button that was tapped.
    static Vector2 PlaceOf(const GameObject& onCanvas);
    // By what flies, with a call when the last icon has arrived. What flies may also be no reward, as a new planet.
    static void StartSplash(SplashType type, const BigDouble& rewardAmount, Vector2 startViewportPos, int splashObjects,
                            std::function<void()> onFinish = {});
    // Only lets him see what is his already.
    static void ShowCredited(const RewardHolder& reward, Vector2 startViewportPos);
    // Only the small panel, without icons.
    static void StartGeneric(const RewardHolder& reward, float duration, float delay);
    // A screen that covers the place of these panels has one of its own: they come there whenever it is shown.
    void ShowPanelsIn(Ref<GameObject> place) { panelsInFront.push_back(place); }
    // A single coin that was picked up in the world. There may be several places for it to fly to.
    static void AloitaAnim2World(int targetInd, const BigDouble& rahamaara, Vector2 worldPos);

    // What was given in this frame belongs to the player from the next one on: whoever saves or ends the scene calls
    // this first.
    static void CreditPending();

    static int GetSpawnObjCount(const RewardHolder& reward);
    static RewardType RewardTypeOfSplash(SplashType type);

    void OnUpdate() override;

private:
    // One that was asked for, and begins in the next frame.
    struct Splash {
        CoinSplashAlias alias;
        RewardHolder reward;
        Vector2 start;
        int count = -1;
        std::function<void()> onFinish;
        std::int64_t askedInFrame = 0;
        bool isCredited = false;
    };

    const CoinSplashAlias* AliasOfReward(RewardType type) const;
    void Add(const CoinSplashAlias& alias, const RewardHolder& reward, Vector2 start, int count,
             std::function<void()> onFinish = {});
    Ref<GameObject> PlaceOfPanels();
    Ref<CoinSplashYleisUI> ShowPanel(const RewardHolder& reward, float duration, float delay);

    void Begin(Splash splash);
    static void Credit(Splash& splash);
    static void PlaySounds(const Splash& splash);
    // Says how long the last one flies.
    float FlyIcons(const Splash& splash);
    static void ShowAmount(const Splash& splash);
    Routine<> Finish(std::function<void()> onFinish, float seconds);
    Vector2 OnScreen(Vector2 viewport) const;

    std::vector<CoinSplashAlias> aliakset;
    std::vector<Ref<GameObject>> aliakset2;  // where single coins fly
    Ref<GameObject> parentUITransform;       // of all that flies,
    Ref<GameObject> poimitut;                // but for coins out of the world, which stay behind all windows
    Ref<GameObject> panels;                  // of the small panels, one below the other
    Template<CoinSplashYleisUI> yleisUIObj{"hud/RewardPanel"};
    FIELDS(aliakset, aliakset2, parentUITransform, poimitut, panels, yleisUIObj)

    std::vector<Ref<GameObject>> panelsInFront;  // the last one that is shown counts
    std::vector<Splash> pending;
    COMPONENT(CoinSplash, Component)
};
