#include "engine/ui/Dropdown.h"

#include "engine/data/Define.h"
#include "engine/objects/World.h"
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

void Dropdown::SetValueSilently(int index) {
    value = index;
    ShowValue();
}

void Dropdown::SetOptions(std::vector<std::string> newOptions) {
    options = std::move(newOptions);
    Close();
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
    UI::Select(&Object());
    StartRoutine(CloseWhenLeft());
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
