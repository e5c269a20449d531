#include "tests/gallery/GalleryMiner.h"

#include "engine/data/Define.h"

DEFINE_COMPONENT(GalleryMiner)

void GalleryMiner::OnEnable() {
    StartRoutine(Work());
}

void GalleryMiner::Hurry() {
    if (WaitsForCall(&GalleryMiner::CalmDown)) return;
    frameTime /= 2;
    bubble->SetActive(false);
    sweat->Play();
    CallLater(&GalleryMiner::CalmDown, 8);
}

void GalleryMiner::CalmDown() {
    frameTime *= 2;
    bubble->SetActive(true);
    sweat->Stop();
}

Routine<> GalleryMiner::Work() {
    while (true) {
        const auto& pictures = ore->IsWhole() ? blow : wait;
        for (std::size_t i = 0; i < pictures.size(); ++i) {
            picture->SetSprite(pictures.at(i));
            if (&pictures == &blow && static_cast<int>(i) == strikesAt) ore->Hit(1);
            co_await Seconds(frameTime);
        }
    }
}
