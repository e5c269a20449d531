#include "ui/rewards/CoinSplashYleisUI.h"

#include "animation/FadeCanvasGroupAnimaatio.h"
#include "core/inventory/RewardAlias.h"
#include "core/inventory/RewardHolder.h"
#include "engine/data/Define.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "foundation/texts/FormatExtensions.h"
#include "ui/rewards/ValuuttaIncrementAnim.h"

DEFINE_COMPONENT(CoinSplashYleisUI)

void CoinSplashYleisUI::Init(const RewardHolder& reward, float kesto, float delay) {
    const std::optional<RewardAlias> looks = reward.GetRewardAlias();
    mainImg->SetSprite(looks ? looks->paakuva : Asset<Sprite>());
    ValuuttaIncrementAnim::Format format = [](const BigDouble& amount) { return Format(amount); };
    if (reward.tyyppi == RewardType::nMinutesOfAutobuy) {
        format = [](const BigDouble& minutes) { return FormatTime(minutes.ToDouble() * 60); };
    }
    lisaysteksti->SetText((reward.maara < 0 ? "" : "+") + format(reward.maara));
    valuuttaAnim->InitValuuttaYleis(reward, format);
    valuuttaAnim->AsetaValuuttaa(reward.maara, kesto, delay);
    fadeAnim->AloitaAlusta();
}
