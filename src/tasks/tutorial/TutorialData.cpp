#include "tasks/tutorial/TutorialData.h"

#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "core/WindowType.h"
#include "engine/data/Define.h"
#include "events/EventData.h"
#include "foundation/lists/Lists.h"

namespace {
const DataFile<TutorialData> tutorialData("tutorial");
}

const LocalizedString& TutorialTapahtuma::Words() const {
    return tag == TutorialStep::eventWelcome ? DataControl::ActiveEventData().mainInfo.tutorialFirstDialogue : teksti;
}

const TutorialData& TutorialData::Instance() {
    return *tutorialData;
}

const TutorialRyhma* TutorialData::HaeRyhma(TutorialStep tag) const {
    for (const TutorialRyhma& group : ryhmat) {
        if (group.eventissa != PeliControl::IsEvent) continue;
        if (FindBy(group.tapahtumat, &TutorialTapahtuma::tag, tag)) return &group;
    }
    return nullptr;
}

const TutorialTapahtuma* TutorialData::HaeTapahtuma(TutorialStep tag) const {
    const TutorialRyhma* group = HaeRyhma(tag);
    return group ? FindBy(group->tapahtumat, &TutorialTapahtuma::tag, tag) : nullptr;
}

const TutorialKohde* TutorialData::HaeKohde(const std::string& nimi) const {
    return FindBy(kohteet, &TutorialKohde::nimi, nimi);
}

bool TutorialData::OnkoRakennettu(const TutorialRyhma& ryhma) const {
    return std::ranges::all_of(ryhma.tapahtumat, [&](const TutorialTapahtuma& step) {
        return step.kohde.empty() || !HaeKohde(step.kohde)->polku.empty();
    });
}
