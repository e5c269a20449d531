#include "shop/ShopFreeDiamondsObj.h"

#include "core/TimeDateHandler.h"
#include "engine/data/Define.h"
#include "engine/ui/Text.h"
#include "foundation/texts/FormatExtensions.h"
#include "foundation/texts/Localization.h"
#include "foundation/time/Countdown.h"
#include "shop/FreeTile.h"
#include "shop/offers/OfferControl.h"
#include "ui/PriceButton.h"
#include "ui/rewards/CoinSplash.h"

DEFINE_COMPONENT(ShopFreeDiamondsObj)

void ShopFreeDiamondsObj::Init() {
    tile->nimi->SetText("<sprite=1>" + Format(ShopFreeDiamonds::Amount()));
    tile->info->Say(Localization::FromKey("every day"));
    tile->nappi->onClick.Add(this, &ShopFreeDiamondsObj::ClaimDiamonds);
    OfferControl::Instance()->freeDiamonds.OnDailyFreeDiamondsAvailableChange.Add(this,
                                                                                  &ShopFreeDiamondsObj::RefreshState);
    RefreshState();
}

void ShopFreeDiamondsObj::RefreshState() {
    const bool canClaim = ShopFreeDiamonds::CanClaim();
    tile->SetInSun(canClaim);
    if (canClaim) {
        tile->nappi->AskNothing();
    } else {
        tile->nappi->LetWait([] { return TimeDateHandler::Instance()->TimeToNewSharedDay(); });
    }
}

void ShopFreeDiamondsObj::ClaimDiamonds() {
    OfferControl::Instance()->freeDiamonds.ClaimDiamonds(CoinSplash::PlaceOf(tile->nappi->Object()));
}
