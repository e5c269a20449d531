#include "ui/BadgeCalls.h"

#include <algorithm>

#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "core/WindowType.h"
#include "engine/data/Define.h"
#include "tasks/tutorial/UusijuttuIlmoitus.h"

DEFINE_COMPONENT(BadgeCalls)

void BadgeCalls::Init() {
    CallLater(&BadgeCalls::Refresh, 0.5f, 0.5f);
}

void BadgeCalls::AddNews(UusijuttuIlmoitus& badge) {
    news.push_back(&badge);
}

void BadgeCalls::Refresh() {
    std::vector<std::pair<std::ptrdiff_t, Ref<BadgeUI>>> calls;
    std::erase_if(badges, [](const Ref<BadgeUI>& badge) { return !badge; });
    for (const Ref<BadgeUI>& badge : badges) {
        if (!badge->Object().Parent()->Shown()) continue;
        std::ptrdiff_t place = std::ssize(order);
        const auto unseen = badge->Unseen(quietSeconds);
        for (const auto& [reason, count] : unseen)
            place = std::min(place, std::ranges::find(order, reason) - order.begin());
        if (unseen.empty()) {
            badge->Beckon(false);
            badge->Show(badge->WaitsFor(stays));
        } else {
            calls.emplace_back(place, badge);
        }
    }
    std::ranges::stable_sort(calls, {}, [](const auto& call) { return call.first; });
    // Behind a window nothing hops.
    const bool isSeen = !DataControl::PC().IsAnyWindowOrUIActive(WindowType::mining);
    for (int i = 0; i < std::ssize(calls); ++i) {
        calls[i].second->Beckon(i == 0 && isSeen);
        calls[i].second->Show(i < atOnce || calls[i].second->WaitsFor(stays));
    }
    ShowNews(atOnce - static_cast<int>(calls.size()));
}

void BadgeCalls::ShowNews(int most) {
    std::erase_if(news, [](const Ref<UusijuttuIlmoitus>& badge) { return !badge; });
    for (const Ref<UusijuttuIlmoitus>& badge : news) {
        if (badge->IsOpen()) {
            badge->OnUusijuttuPainettu();
            continue;
        }
        const Ref<GameObject> button = badge->Object().Parent();
        const bool hasRoom = button->Shown() && !button->GetBelow<BadgeUI>(GameObject::Hidden::Skip) && most > 0;
        badge->Object().SetActive(hasRoom);
        most -= hasRoom;
    }
}
