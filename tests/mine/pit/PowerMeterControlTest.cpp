#include "mine/pit/PowerMeterControl.h"

#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "core/inventory/Inventory.h"
#include "engine/objects/World.h"
#include "mine/LevelContentCap.h"
#include "mine/data/FreezingData.h"
#include "mine/data/MineData.h"
#include "tests/mine/MinePlayer.h"

namespace {

class PowerMeterTest : public MinePlayer {
protected:
    PowerMeterTest() {
        inventory->Init();
        // No Init: the meter needs nothing of the mine but its level.
        kaivos->level = std::make_shared<LevelContentCapKaivos>(1, 1, 100, 20, 0);
        meter->OnMittariJaassa.Add(meter, [this] { told += "freezes "; });
        meter->OnMittariJaaLoppu.Add(meter, [this] { told += "thaws "; });
        meter->OnMittariTaynna.Add(meter, [this] { told += "full "; });
        meter->OnMittariTaynnaLoppu.Add(meter, [this] { told += "no longer full "; });
    }

    std::string told;
    Ref<PowerMeterControl> meter = pc->Object().Add<PowerMeterControl>();
};

TEST_F(PowerMeterTest, TellsWhenTheMineFreezesAndThaws) {
    meter->Init();
    EXPECT_EQ(told, "freezes ") << "as soon as the game has started";
    told.clear();

    const BigDouble needed = DataControl::MineData().FreezingData()->FlamesNeeded(20);
    inventory->AddFlames(needed, true);
    EXPECT_EQ(std::exchange(told, ""), "thaws ");
    inventory->AddFlames(1e9, true);
    EXPECT_EQ(std::exchange(told, ""), "full ");
    inventory->AddFlames(1, true);
    EXPECT_EQ(told, "") << "nothing has changed";
    inventory->ResetFlames();
    EXPECT_EQ(std::exchange(told, ""), "freezes no longer full ");
    inventory->AddFlames(1e9, true);
    EXPECT_EQ(told, "full thaws ");
}

TEST_F(PowerMeterTest, RestsInEvents) {
    PeliControl::IsEvent = true;
    meter->Init();
    inventory->AddFlames(1e9, true);
    EXPECT_EQ(told, "");
}

}  // namespace
