#include "tests/gallery/ControlsPage.h"

#include <fmt/format.h>

#include <cmath>

#include "engine/data/Define.h"
#include "engine/objects/World.h"
#include "tests/gallery/Sounds.h"

DEFINE_COMPONENT(ControlsPage)

void ControlsPage::OnCreate() {
    // Most events are bound in the page's file; this is how code does it.
    dropdown->onChange.Add(this, &ControlsPage::SayChoice);
}

void ControlsPage::Say(std::string what) {
    answer->SetText(what);
    World::Find<Sounds>()->Play("button-press");
}

void ControlsPage::SayChoice(int index) {
    Say("Off to the " + dropdown->Options().at(index));
}

void ControlsPage::CountUp() {
    counter->SetText(std::to_string(++count));
    World::Find<Sounds>()->Play("coin");
}

void ControlsPage::FillBars(float share) {
    for (const Ref<Image>& bar : bars) bar->SetFill(share);
    percent->SetText(fmt::format("{} %", std::lround(share * 100)));
}
