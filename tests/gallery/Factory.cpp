#include "tests/gallery/Factory.h"

#include <fmt/format.h>

#include "engine/data/Define.h"
#include "engine/objects/World.h"
#include "tests/gallery/Wallet.h"

DEFINE_COMPONENT(Factory)

void Factory::OnCreate() {
    CallLater(&Factory::Make, 1, 1);
}

void Factory::Make() {
    ++coins;
    label->SetText(fmt::format("<sprite=0> {}", coins));
}

void Factory::Fetch() {
    World::Find<Wallet>()->Collect(coins, Object().Position().XY());
    coins = -1;
    Make();
}
