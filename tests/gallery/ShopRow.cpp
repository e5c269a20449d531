#include "tests/gallery/ShopRow.h"

#include <fmt/format.h>

#include <cmath>
#include <map>

#include "engine/data/Define.h"
#include "engine/objects/PerRun.h"
#include "engine/objects/Time.h"
#include "engine/objects/World.h"
#include "tests/gallery/Sounds.h"
#include "tests/gallery/Wallet.h"

DEFINE_COMPONENT(ShopRow)

// How many of each ware the player has; it outlasts the window.
static PerRun<std::map<std::string, int>> owned;

int& ShopRow::Bought() const {
    return (*owned)[ware->name];
}

void ShopRow::Offer(const Ware& newWare) {
    ware = &newWare;
    picture->SetSprite(ware->picture);
    info->SetText(ware->info);
    World::Find<Wallet>()->onChange.Add(this, &ShopRow::Refresh);
    Refresh();
}

BigDouble ShopRow::Price() const {
    return BigDouble::Floor(ware->price * BigDouble::Pow(ware->growth, Bought()));
}

bool ShopRow::CanBeBought() const {
    return World::Find<Wallet>()->Coins() >= Price();
}

void ShopRow::Buy() {
    if (!World::Find<Wallet>()->Pay(Price())) return;
    ++Bought();
    World::Find<Sounds>()->Play("coin");
    Refresh();
}

Routine<> ShopRow::Swell() {
    for (float share = 0; share < 1; share += Time::Delta() / 0.3f) {
        Object().SetScale(1 + 0.04f * std::sin(share * 3.14f));
        co_await NextFrame();
    }
    Object().SetScale(1);
}

// Called with every coin that comes in: setting what is shown already costs nothing.
void ShopRow::Refresh() {
    int count = Bought();
    name->SetText(count > 0 ? fmt::format("{} <color=#FFD98A>{}</color>", ware->name, count) : ware->name);
    buy->AskCoins(Price(), CanBeBought());
}
