#include "ui/FitToList.h"

#include <algorithm>

#include "engine/data/Define.h"
#include "engine/ui/ScrollView.h"

DEFINE_COMPONENT(FitToList)

void FitToList::OnCreate() {
    whole = panel->CopyRect().size.y;
}

void FitToList::Arrange() {
    RectTransform rect = panel->CopyRect();
    const float missing = Get<ScrollView>()->Content()->RectSize().y - Object().RectSize().y;
    const float height = std::max(panel->RectSize().y + missing, leastHeight);
    rect.size.y = std::min(rect.size.y + height - panel->RectSize().y, whole);
    panel->SetRect(rect);
}
