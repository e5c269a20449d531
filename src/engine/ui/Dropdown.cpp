#include "engine/ui/Dropdown.h"

#include "engine/data/Define.h"
#include "engine/objects/World.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/UI.h"

DEFINE_COMPONENT(Dropdown)

void Dropdown::OnCreate() {
    Control::OnCreate();
    if (list) list->SetActive(false);
    ShowValue();
}

void Dropdown::OnDisable() {
    Control::OnDisable();
    Close();
}

void Dropdown::SetValue(int index) {
    if (value == index) return;
    SetValueSilently(index);
    onChange(value);
}

void Dropdown::SetOptions(std::vector<std::string> newOptions) {
    Close();
    options = std::move(newOptions);
    SetValueSilently(0);
}

void Dropdown::SetValueSilently(int index) {
    value = index;
    ShowValue();
}

void Dropdown::ShowValue() {
    bool known = value >= 0 && value < static_cast<int>(options.size());
    if (label) label->SetText(known ? options[value] : "");
}

void Dropdown::OnClick(const PointerEvent&) {
    if (!CanBeUsed()) return;
    if (IsOpen())
        Close();
    else
        Open();
}

void Dropdown::Open() {
    if (!list || !rows || IsOpen()) return;
    list->SetActive(true);
    for (int i = 0; i < static_cast<int>(options.size()); ++i) {
        Ref<Button> choice = row.Make(rows);
        if (Ref<Text> text = choice->Object().GetBelow<Text>()) text->SetText(options[i]);
        choice->onClick.Add(this, [this, i] { Choose(i); });
    }
    PlaceList();
    UI::Select(&Object());
    StartRoutine(CloseWhenLeft());
}

// Unfolds it as far as it has choices, upwards where the screen ends below.
void Dropdown::PlaceList() {
    UI::Arrange();
    RectTransform rect = list->CopyRect();
    float height = std::min(rows->RectSize().y, longest), gap = 4;
    Ref<Canvas> canvas = Canvas::Around(Object());
    const GameObject& screen = canvas ? canvas->Root().Object() : Object();
    float room = (Object().ToWorld() * Object().LocalRect().min).y - screen.ToWorld().Bounds(screen.LocalRect()).min.y;
    bool up = room < height + gap;
    rect.anchorMin.y = rect.anchorMax.y = up ? 1 : 0;
    rect.pivot.y = up ? 0 : 1;
    rect.position.y = up ? gap : -gap;
    rect.size.y = height;
    list->SetRect(rect);
}

void Dropdown::Close() {
    if (!IsOpen()) return;
    list->SetActive(false);
    for (GameObject* child : rows->Children()) World::Destroy(child);
}

void Dropdown::Choose(int index) {
    Close();
    SetValue(index);
}

Routine<> Dropdown::CloseWhenLeft() {
    co_await Until([this] {
        Ref<GameObject> selected = UI::Selected();
        return !IsOpen() || !selected || (selected != &Object() && !selected->IsBelow(Object()));
    });
    Close();
}
