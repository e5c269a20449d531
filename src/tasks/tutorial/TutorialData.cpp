#include "tasks/tutorial/TutorialData.h"

#include "core/PeliControl.h"
#include "engine/data/Define.h"

namespace {
const DataFile<TutorialData> tutorialData("tutorial");
}

const TutorialData& TutorialData::Instance() {
    return *tutorialData;
}

const TutorialRyhma* TutorialData::HaeRyhma(float tag) const {
    for (const TutorialRyhma& group : ryhmat) {
        if (group.eventissa != PeliControl::IsEvent) continue;
        if (std::ranges::find(group.tapahtumat, tag, &TutorialTapahtuma::tag) != group.tapahtumat.end()) return &group;
    }
    return nullptr;
}

const TutorialTapahtuma* TutorialData::HaeTapahtuma(float tag) const {
    const TutorialRyhma* group = HaeRyhma(tag);
    return group ? &*std::ranges::find(group->tapahtumat, tag, &TutorialTapahtuma::tag) : nullptr;
}

const TutorialKohde* TutorialData::HaeKohde(const std::string& nimi) const {
    const auto place = std::ranges::find(kohteet, nimi, &TutorialKohde::nimi);
    return place != kohteet.end() ? &*place : nullptr;
}

bool TutorialData::OnkoRakennettu(const TutorialRyhma& ryhma) const {
    return std::ranges::all_of(ryhma.tapahtumat, [&](const TutorialTapahtuma& step) {
        return step.kohde.empty() || !HaeKohde(step.kohde)->polku.empty();
    });
}
