#pragma once

#include <vector>

#include "foundation/objects/OnlyInScene.h"

class Animaatio;
class CardSimpleUIObj;
class Image;
class Text;
struct Card;

// Celebrates that a card has risen: it fills the screen, shows what the card did until now, and then what it does from
// now on. A tap hurries it; the last one closes it. The new level is the player's before it begins.
class CardLevelUpUI : public OnlyInScene<CardLevelUpUI> {
public:
    void StartAnimations(const Card& card, int startLevel);
    // A tap anywhere.
    void OnRuutuaPainettu();

private:
    enum class UITilat { kaynnistys, hyotyAlkuAnimaatio, hyotyLoppuAnimaatio, valmis };

    void OnAlkuJututValmiina();
    void OnHyotyAlkuAnimPaadyssa();
    void OnHyotyLoppuAnimPaadyssa();
    void LopetaUI();

    Ref<Text> nimi, description;
    Ref<CardSimpleUIObj> korttikuva;
    Ref<Animaatio> korttiAnim;
    Ref<Text> levelAlkuteksti, levelLopputeksti;  // one after the other, as the effects
    Ref<Text> hyotyAlkuteksti, hyotyLopputeksti;
    Ref<Animaatio> hyotyAlkuanim;  // gathers all its strength
    Ref<Image> hehku;
    std::vector<Ref<GameObject>> rarityEffects;  // what bursts out of a card with the new level, by its rarity
    Ref<GameObject> loppuobjt;                   // asks for the last tap
    float startWaitTime = 1;
    FIELDS(nimi, description, korttikuva, korttiAnim, levelAlkuteksti, levelLopputeksti, hyotyAlkuteksti,
           hyotyLopputeksti, hyotyAlkuanim, hehku, rarityEffects, loppuobjt, startWaitTime)

    UITilat tila = UITilat::valmis;
    int rarity = 0;
    METHODS(OnRuutuaPainettu)
    COMPONENT(CardLevelUpUI, Component)
};
