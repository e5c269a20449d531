#include <fmt/ranges.h>
#include <gmock/gmock.h>

#include <set>

#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "core/WindowType.h"
#include "core/inventory/Inventory.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Control.h"
#include "engine/ui/Mask.h"
#include "engine/ui/UI.h"
#include "progression/cards/CardPreviewUI.h"
#include "progression/cards/CardsData.h"
#include "progression/chests/ChestGenerator.h"
#include "tests/events/EnterEvent.h"
#include "tests/ui/EveryWindow.h"
#include "ui/ModalWindow.h"

namespace {

// 44 points on a phone that is 390 wide.
constexpr float thumb = 81;

// What a thumb can't hit well, in all windows of the game.
class TouchSizes : public testing::Test {
protected:
    static Box BoxOf(const GameObject& object) { return object.ToWorld().Bounds(object.LocalRect()); }

    static bool Answers(const GameObject& object, Vector2 point) {
        const Ref<GameObject> meant = UI::MeantAt(Canvas::CanvasToScreen(point));
        Ref<Control> control = meant ? meant->GetAbove<Control>() : nullptr;
        return control && &control->Object() == &object;
    }

    // Half a row at the end of a list comes into view when the list is moved.
    static bool IsCut(const GameObject& object, const Box& box) {
        for (Ref<GameObject> above = object.Parent(); above; above = above->Parent()) {
            if (above->Get<RectMask>() && !BoxOf(*above).Contains(box)) return true;
        }
        return false;
    }

    // How far a control answers from its middle, up to what half a thumb needs.
    static float Reach(const GameObject& object, Vector2 middle, Vector2 way) {
        float answers = 0, silent = thumb / 2;
        if (Answers(object, middle + way * (silent - 0.5f))) return silent;
        while (silent - answers > 0.5f) {
            const float between = (answers + silent) / 2;
            (Answers(object, middle + way * between) ? answers : silent) = between;
        }
        return answers;
    }

    void Check(const std::string& window) {
        game.Run(0.6);
        std::vector<GameObject*> seen;
        const Box screen{{-360, -640}, {360, 640}};
        for (const Ref<Control>& control : World::FindAll<Control>()) {
            GameObject& object = control->Object();
            const Box box = BoxOf(object);
            const Ref<Canvas> canvas = Canvas::Around(object);
            if (!canvas || canvas->ToScreen({}) != Canvas::CanvasToScreen({}) || !control->CanBeUsed()) continue;
            if (!screen.Contains(box) || IsCut(object, box) || !Answers(object, box.Center())) continue;
            for (const GameObject* other : seen) {
                const Box its = BoxOf(*other), common = box.Common(its);
                if (common.Size().x > 1 && common.Size().y > 1 && !its.Contains(box) && !box.Contains(its))
                    faults.insert(fmt::format("{}: {} overlaps {}", window, object.Path(), other->Path()));
            }
            seen.push_back(&object);
            const Vector2 middle = box.Center();
            const float width = Reach(object, middle, {-1, 0}) + Reach(object, middle, {1, 0});
            const float height = Reach(object, middle, {0, -1}) + Reach(object, middle, {0, 1});
            if (width < thumb - 1 || height < thumb - 1)
                faults.insert(fmt::format("{}: {} answers on {:.0f} x {:.0f}", window, object.Path(), width, height));
        }
        EXPECT_FALSE(seen.empty()) << window;
    }

    void ExpectNoFaults() const {
        EXPECT_THAT(faults, testing::IsEmpty()) << fmt::format("{}", fmt::join(faults, "\n"));
    }

    GameHarness game{{.scene = "Peli", .width = 720, .height = 1280}};
    std::set<std::string> faults;
};

}  // namespace

TEST_F(TouchSizes, AllControlsAreLargeEnoughForAThumb) {
    game.AwaitStreet();
    game.Call("Kaivos.SetMineLevel", {60});
    game.Run(2);
    UIControl::Instance()->AsetaKaikkiIkkunatAvatuksi();
    Check("street");
    EveryWindow(game, [this](const std::string& window) { Check(window); }).ShowAll();
    ExpectNoFaults();
}

TEST_F(TouchSizes, SoAreThoseOfAnEvent) {
    EnterEvent(game);
    game.Run(2);
    Check("event");
    EveryWindow(game, [this](const std::string& window) { Check(window); }).Show(WindowType::mineShop);
    ExpectNoFaults();
}

TEST_F(TouchSizes, SoAreThoseOutsideOfWindows) {
    game.AwaitStreet();
    game.Call("Kaivos.SetMineLevel", {95});
    game.Run(1);
    game.Restart();
    game.AwaitStreet();
    DataControl::Inventory().AddFlames(1000, true);
    UIControl& ui = *UIControl::Instance();
    ui.AsetaKaikkiIkkunatAvatuksi();

    ModalWindow::Show("It is done", "News");
    ModalWindow::ShowYesNo("Do it?");
    ModalWindow::ShowInputField("Who are you?", "Name", {}, {}, {});
    for (const char* answer : {"Continue", "Yes", "Exit"}) {
        Check(std::string("question, ") + answer);
        game.Answer(answer);
    }

    game.Tap("UI/Hud/Panel/Place");
    Check("map");
    game.Tap("UI/Hud/Panel/Industries");
    Check("industries");
    game.Press(Key::Escape);
    game.Run(0.5);
    game.Tap("UI/Hud/Panel/Place");
    game.Run(1);
    for (const SwipePoint place : {SwipePoint::Office, SwipePoint::ParkingLot, SwipePoint::Mineshaft}) {
        DataControl::PC().VaihdaTehdasJaSwipepaikka(place);
        Check(std::string(EnumName(place)));
    }
    game.Tap("Street/Mine/Lift");
    Check("pit");
    game.Tap("UI/Pit/Up");
    game.Run(0.5);

    ui.NaytaIkkuna(WindowType::customization);
    game.Run(0.5);
    game.Tap("Customizations/Panel/Body/Tabs/Office");
    game.Run(0.5);
    game.Tap("Customizations/Panel/Body/Office/Preview");
    Check("preview of looks");
    ui.SuljeIkkunat();
    game.Run(0.5);
    CardPreviewUI::Open(*DataControl::CardsData().GetCardByID(5), false);
    Check("preview of a card");
    ui.SuljeIkkunat();
    game.Run(0.5);

    DataControl::PC().SetGalaxy(1);
    DataControl::Inventory().AddGalaxyBrains(20);
    ui.NaytaIkkuna(WindowType::mineShop);
    game.Run(0.5);
    game.Tap("Mine Shop/Panel/Body/Tabs/Brains");
    Check("brains");
    ui.SuljeIkkunat();
    game.Run(0.5);

    DataControl::Inventory().AddChest(
        ChestGenerator::GetChestWithRewards({{RewardType::diamonds, 3}}, ChestType::wooden, false));
    for (int taps = 0; taps < 5 && !game.Find("Chest Opening/Summary").Shown(); ++taps) {
        game.Run(1);
        game.Tap("Chest Opening/Reward/Tap");
    }
    game.Run(1);
    Check("what was in the chest");
    ExpectNoFaults();
}
