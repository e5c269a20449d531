#pragma once

#include <functional>
#include <vector>

#include "core/inventory/RewardHolder.h"
#include "engine/numbers/Geometry.h"
#include "foundation/OnlyInScene.h"
#include "ui/SplashType.h"

// Gives rewards to the player and lets him see it: icons burst out where he got them and fly to their counter, which
// counts up. Whoever calls this doesn't add the reward to the inventory himself.
//
// It can be called without a screen; then the reward is simply the player's. Points of the screen are shares of its
// width and height.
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
    // By what flies, with a call when the last icon has arrived. What flies may also be no reward, as a new planet.
    static void StartSplash(SplashType type, const BigDouble& rewardAmount, Vector2 startViewportPos, int splashObjects,
                            std::function<void()> onFinish = {});
    // Only the small panel, without icons.
    static void StartGeneric(const RewardHolder& reward, float duration, float delay);
    // A single coin that was picked up in the world.
    static void AloitaAnim2World(int targetInd, const BigDouble& rahamaara, Vector2 worldPos);

    // What was given in this frame belongs to the player from the next one on: whoever saves or ends the scene calls
    // this first.
    static void CreditPending();

    COMPONENT(CoinSplash, Component)
};
