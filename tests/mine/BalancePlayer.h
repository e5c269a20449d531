#pragma once

#include "core/save/SaveS.h"
#include "tests/mine/MinePlayer.h"

// A new player of one of the two balances: what leads one of them into a dead end must do so in a test.
class BalancePlayer : public MinePlayer, public testing::WithParamInterface<const char*> {
protected:
    BalancePlayer() { SaveS::SetKey("BalanceABTest", GetParam()); }
};

inline const auto bothBalances = testing::Values("A", "B");
