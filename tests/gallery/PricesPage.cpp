#include "tests/gallery/PricesPage.h"

#include "engine/data/Define.h"
#include "engine/objects/Time.h"

DEFINE_COMPONENT(PricesPage)

void PricesPage::OnStart() {
    coins->AskCoins(2.9e12, true);
    dearCoins->AskCoins(48.1e12, false);
    diamonds->AskDiamonds(30, true);
    dearDiamonds->AskDiamonds(100, false);
    money->AskMoney("$1.99");
    ad->AskAd("x2");
    nextGift->OnWaitOver.Add(this, [this] { nextGift->AskNothing(); });
    nextGift->onClick.Add(this, &PricesPage::LetWait);
    LetWait();
}

void PricesPage::LetWait() {
    const double end = Time::Now() + 5;
    nextGift->LetWait([end] { return end - Time::Now(); });
}
