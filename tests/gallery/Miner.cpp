#include "tests/gallery/Miner.h"

#include "engine/data/Define.h"

DEFINE_COMPONENT(Miner)

void Miner::OnEnable() {
    StartRoutine(Work());
}

void Miner::Hurry() {
    if (WaitsForCall(&Miner::CalmDown)) return;
    frameTime /= 2;
    bubble->SetActive(false);
    sweat->Play();
    CallLater(&Miner::CalmDown, 8);
}

void Miner::CalmDown() {
    frameTime *= 2;
    bubble->SetActive(true);
    sweat->Stop();
}

Routine<> Miner::Work() {
    while (true) {
        const auto& pictures = ore->IsWhole() ? blow : wait;
        for (std::size_t i = 0; i < pictures.size(); ++i) {
            picture->SetSprite(pictures.at(i));
            if (&pictures == &blow && static_cast<int>(i) == strikesAt) ore->Hit(1);
            co_await Seconds(frameTime);
        }
    }
}
