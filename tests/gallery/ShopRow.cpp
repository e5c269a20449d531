#include "tests/gallery/ShopRow.h"

#include <fmt/format.h>

#include "engine/data/Define.h"
#include "engine/objects/World.h"
#include "tests/gallery/Sounds.h"
#include "tests/gallery/Wallet.h"

DEFINE_COMPONENT(ShopRow)

void ShopRow::Offer(const Ware& newWare) {
    ware = &newWare;
    picture->SetSprite(ware->picture);
    info->SetText(ware->info);
    World::Find<Wallet>()->onChange.Add(this, &ShopRow::Refresh);
    Refresh();
}

BigDouble ShopRow::Price() const {
    return BigDouble::Floor(ware->price * BigDouble::Pow(ware->growth, bought));
}

bool ShopRow::CanBeBought() const {
    return World::Find<Wallet>()->Coins() >= Price();
}

void ShopRow::Buy() {
    if (!World::Find<Wallet>()->Pay(Price())) return;
    ++bought;
    World::Find<Sounds>()->Play("coin");
    Refresh();
}

// Called with every coin that comes in: setting what is shown already costs nothing.
void ShopRow::Refresh() {
    name->SetText(bought > 0 ? fmt::format("{} <color=#FFD98A>{}</color>", ware->name, bought) : ware->name);
    price->SetText("<sprite=0> " + Price().ToString());
    buy->SetInteractable(CanBeBought());
}
