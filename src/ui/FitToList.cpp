#include "ui/FitToList.h"

#include <algorithm>

#include "engine/data/Define.h"
#include "engine/ui/ScrollView.h"

DEFINE_COMPONENT(FitToList)

void FitToList::OnCreate() {
    whole = panel->CopyRect().size.y;
}

void FitToList::OnDisable() {
    Arranger::OnDisable();
    SetHeight(whole);
}

void FitToList::Arrange() {
    const float missing = Get<ScrollView>()->Content()->RectSize().y - Object().RectSize().y;
    SetHeight(std::min(panel->CopyRect().size.y + missing, whole));
}

void FitToList::SetHeight(float height) {
    RectTransform rect = panel->CopyRect();
    rect.size.y = height;
    panel->SetRect(rect);
}
