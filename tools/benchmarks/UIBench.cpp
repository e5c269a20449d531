#include <malloc.h>

#include "Bench.h"
#include "engine/data/Prototype.h"
#include "engine/files/Files.h"
#include "engine/objects/World.h"
#include "engine/render/Atlas.h"
#include "engine/render/Camera.h"
#include "engine/render/Painter.h"
#include "engine/render/Screen.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/UI.h"

namespace {

// A shop window on a canvas, as a player has it open.
class Shop {
public:
    Shop() {
        Atlas::Join(Files::AssetPath("atlas/game"));
        Camera::SetGameArea({{0, 0}, {720, 1280}});
        Canvas::SetSafeArea({{0, 0}, {720, 1280}});
        Prototype::KeepFile("bench/Row", DataNode::Parse(R"({"use": "ui/Row", "children": [
            {"name": "Badge", "use": "ui/Badge"},
            {"name": "Level", "use": "ui/ProgressBar", "rect": {"anchor": "bottom", "size": [200, 20]}}]})"));
        canvas = &GameObject::Make("UI");
        canvas->Add<Canvas>();
        window = &Prototype::Get("ui/Window").Make(canvas);
        Fill();
        Frame();
    }
    ~Shop() { World::Clear(); }

    void Fill() {
        list = &Prototype::Get("ui/List").Make(window->Find("Body"));
        for (int i = 0; i < 100; ++i) Prototype::Get("bench/Row").Make(list->Find("Rows"));
    }
    void Empty() { World::DestroyNow(list); }

    // All of a frame but the GPU's part.
    void Frame() {
        World::Update(1 / 60.0);
        UI::Arrange();
        painter.Begin(720, 1280);
        UI::Draw(painter);
    }

    Screen screen{"Bench", 720, 1280, Screen::Kind::Memory};
    Painter painter;
    Ref<GameObject> canvas, window, list;
};

}  // namespace

BENCH(ui) {
    Shop shop;
    Bench::Print("ui.rows", Bench::Median([&] {
                     shop.Empty();
                     shop.Frame();
                     auto open = [&] {
                         shop.Fill();
                         shop.Frame();
                     };
                     return Bench::Seconds(open) * 1000;
                 }),
                 "ms");
}

BENCH(memory) {
    Shop shop;
    // A window comes and goes every other frame.
    auto frames = [&](int count) {
        for (int i = 0; i < count; i += 2) {
            Ref<GameObject> popup = &Prototype::Get("ui/Window").Make(shop.canvas);
            for (int row = 0; row < 3; ++row) Prototype::Get("bench/Row").Make(popup->Find("Body"));
            shop.Frame();
            World::DestroyNow(popup);
            shop.Frame();
        }
    };
    frames(100);
    std::size_t before = mallinfo2().uordblks;
    frames(10000);
    Bench::Print("memory.windows", double(mallinfo2().uordblks) - double(before), "bytes");
}
