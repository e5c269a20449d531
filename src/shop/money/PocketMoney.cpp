#include "shop/money/PocketMoney.h"

#include <cmath>

#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "engine/app/App.h"
#include "engine/data/Define.h"
#include "engine/ui/Text.h"
#include "events/EventController.h"
#include "foundation/texts/FormatExtensions.h"
#include "foundation/texts/Localization.h"
#include "foundation/time/NetworkTime.h"
#include "shop/OstotController.h"
#include "shop/ShopData.h"
#include "shop/money/PocketMoneyAccount.h"
#include "ui/IkkunaLiike.h"
#include "ui/PriceButton.h"

DEFINE_COMPONENT(PocketMoney)

namespace {

constexpr float LATE_SECONDS = 30;

std::string Dollars(double amount) {
    return "$" + FormatWithDecimalPlaces(amount, 2);
}

StoreProduct Product(const OstoOikea& osto) {
    const double price = std::round(osto.defPriceF * 100.0) / 100;
    return {.id = osto.sku,
            .localizedTitle = osto.Name(),
            .isoCurrencyCode = "USD",
            .localizedPrice = price,
            .localizedPriceString = Dollars(price)};
}

}  // namespace

void PocketMoney::OnCreate() {
    OnlyInScene::OnCreate();
    OstotController::SetStore(Ref<Store>(this));
}

void PocketMoney::OnStart() {
    StartRoutine(OpenAccount());
}

// Each month's money counts from the first day on which the bank knows the date, whether he looks at it or not.
Routine<> PocketMoney::OpenAccount() {
    co_await Until([] { return NetworkTime::TimeFetched(); });
    PocketMoneyAccount::Open();
}

void PocketMoney::FetchProducts(const std::vector<std::string>& ids) {
    std::vector<StoreProduct> products;
    for (const std::string& id : ids) {
        if (const OstoOikea* osto = DataControl::ShopData().ProductDataForSKU(id)) products.push_back(Product(*osto));
    }
    onProducts(products);
}

void PocketMoney::FetchPurchases() {
    const std::optional<PocketMoneyAccount> account = PocketMoneyAccount::Open();
    if (!account) return;
    for (const PaidOrder& order : account->Orders()) onPaid(order.Told());
}

void PocketMoney::Confirm(const std::string& orderId) {
    if (std::optional<PocketMoneyAccount> account = PocketMoneyAccount::Open()) account->Confirm(orderId);
}

// -- buying --

void PocketMoney::Purchase(const std::string& id) {
    const std::optional<PocketMoneyAccount> account = PocketMoneyAccount::Open();
    const OstoOikea* osto = DataControl::ShopData().ProductDataForSKU(id);
    if (!account || !osto) return onNotPaid(PurchaseEnd::Failed);
    if (mood == StoreMood::cancels) return onNotPaid(PurchaseEnd::Cancelled);
    if (const PaidOrder* paid = account->PaidFor(id)) return onPaid(paid->Told());
    asked = Product(*osto);
    nameText->SetText(asked->localizedTitle);
    buyButton->AskMoney(asked->localizedPriceString);
    const double left = account->Cents() / 100.0;
    const bool isEnough = App::IsDev() || asked->localizedPrice <= left;
    buyButton->SetReady(isEnough);
    leftText->SetText(App::IsDev() ? "∞" : Dollars(left));
    leftText->SetColor(isEnough ? enough : tooLittle);
    words->SetText(Localization::FromKey(isEnough ? "pocket money text" : "pocket money too little"));
    IkkunaLiike::Nayta(*sheet, true);
}

void PocketMoney::Cancel() {
    if (!asked) return;
    CloseSheet();
    onNotPaid(PurchaseEnd::Cancelled);
}

// What an event sells goes with it.
void PocketMoney::OnUpdate() {
    if (asked && PeliControl::IsEvent && EventController::IsOver()) Cancel();
}

void PocketMoney::CloseSheet() {
    asked.reset();
    IkkunaLiike::Nayta(*sheet, false);
}

void PocketMoney::Buy() {
    if (!asked) return;
    const StoreProduct product = *asked;
    CloseSheet();
    std::optional<PocketMoneyAccount> account = PocketMoneyAccount::Open();
    const OstoOikea* osto = DataControl::ShopData().ProductDataForSKU(product.id);
    const bool isForGood = osto && osto->ostotyyppi == Ostotyyppi::NonConsumable;
    std::optional<PaidOrder> order;
    if (account && mood != StoreMood::declines) order = account->Pay(product, isForGood, App::IsDev());
    if (!order) return onNotPaid(PurchaseEnd::Failed);
    if (mood == StoreMood::silent) return;
    if (mood == StoreMood::late) {
        CallLater(&PocketMoney::FetchPurchases, LATE_SECONDS);
        return onNotPaid(PurchaseEnd::Delayed);
    }
    onPaid(order->Told());
    if (mood == StoreMood::twice) onPaid(order->Told());
}
