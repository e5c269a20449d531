#pragma once

#include "engine/objects/Component.h"

class FadeCanvasGroupAnimaatio;
class Image;
class RewardHolder;
class Text;
class ValuuttaIncrementYleisAnim;

// The small panel that comes up for a reward without a counter on the screen: what it is, how much, and how much of it
// the player has now.
class CoinSplashYleisUI : public Component {
public:
    // The reward isn't the player's yet.
    void Init(const RewardHolder& reward, float kesto, float delay);

    Ref<GameObject> splashTransform;  // where its icons fly to

private:
    Ref<Text> lisaysteksti;
    Ref<Image> mainImg;
    Ref<FadeCanvasGroupAnimaatio> fadeAnim;
    Ref<ValuuttaIncrementYleisAnim> valuuttaAnim;
    FIELDS(splashTransform, lisaysteksti, mainImg, fadeAnim, valuuttaAnim)
    COMPONENT(CoinSplashYleisUI, Component)
};
