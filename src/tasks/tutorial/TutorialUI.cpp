#include "tasks/tutorial/TutorialUI.h"

#include "engine/data/Define.h"
#include "foundation/Unbuilt.h"
#include "tasks/tutorial/TutorialControl.h"

DEFINE_COMPONENT(TutorialUI)

void TutorialUI::OnTutorialPainettu() {
    TutorialControl::SuoritaNykyinenKohta();
}

void TutorialUI::OnKohtaSuoritettu() {
    PoistaSormet();
    ClearHoles();
}

// clang-format off
void TutorialUI::Aseta(const TutorialTapahtuma&) { UNBUILT; }
void TutorialUI::AsetaTeksti(const std::string&, bool) { UNBUILT; }
void TutorialUI::MoveSpeakerToSpot(TutorialUIPaikka) { UNBUILT; }
void TutorialUI::SpawnSormi(Ref<GameObject>, Vector2, Vector2, bool) { UNBUILT; }
void TutorialUI::SpawnSormiSprite(Ref<GameObject>, Vector2, Vector2, bool) { UNBUILT; }
void TutorialUI::SpawnSormiSwipeSprite(Ref<GameObject>, Vector2, Vector2, bool) { UNBUILT; }
void TutorialUI::PoistaSormet() { UNBUILT; }
void TutorialUI::SpawnReika(Ref<GameObject>, Vector2, float, Vector2, bool) { UNBUILT; }
void TutorialUI::ClearHoles() { UNBUILT; }
void TutorialUI::AsetaNappiKimalle(Ref<GameObject>, bool) { UNBUILT; }
// clang-format on
