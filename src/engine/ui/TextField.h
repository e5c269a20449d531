#pragma once

#include <functional>
#include <string>

#include "engine/objects/Event.h"
#include "engine/ui/Control.h"
#include "engine/ui/Text.h"

// What may be written into a field.
ENUM(FieldKind, any, whole, decimal, letters, password)

// A line of text that the player writes, also with an input method.
class TextField : public Control, public ClickHandler, public DragHandler {
public:
    Event<std::string> onChange;  // with each letter
    Event<std::string> onSubmit;  // the player presses Enter
    Event<std::string> onEnd;     // the player leaves it, whichever way

    // Is asked for each letter that is written at `caret` (counted in letters), and gives back the one to put there, or
    // 0 for none.
    std::function<char32_t(const std::string& text, int caret, char32_t letter)> validator;

    const std::string& GetText() const { return text; }
    void SetText(std::string newText);
    void SetTextSilently(std::string newText);
    void SetLimit(int letters) { limit = letters; }
    void SetKind(FieldKind newKind) { kind = newKind; }
    // Where the next letter goes, counted in letters.
    int Caret() const { return caret; }

    void OnPress(const PointerEvent& pointer) override;
    void OnClick(const PointerEvent&) override {}
    bool TakesDrag(Vector2 direction) const override;
    void OnDrag(const PointerEvent& pointer) override;
    void OnSelect() override;
    void OnDeselect() override;
    void OnStroke(const Stroke& stroke) override;
    void OnCreate() override;
    void OnLateUpdate() override;

private:
    bool Accepts(char32_t letter) const;
    void Write(std::string_view letters);
    // Takes out what is marked; says no if nothing is.
    bool EraseMarked();
    void Erase(int from, int to);
    void MoveCaret(int to, bool marking);
    void Copy() const;
    Ref<GameObject> NextField() const;
    int Length() const;
    std::string Part(int from, int to) const;
    int CaretAt(const PointerEvent& pointer) const;
    // What is seen: dots for a password, and what an input method is still working on.
    std::string Visible() const;
    void Show();

    std::string text;
    int limit = 0;  // letters; 0 for any number
    FieldKind kind = FieldKind::any;
    Ref<Text> label;              // shows the text; it should be plain, in one line and from the left
    Ref<GameObject> placeholder;  // shown while the field is empty
    Ref<GameObject> cursor;       // a thin picture beside the label, that blinks where the next letter goes
    Ref<GameObject> marking;      // lies behind marked letters

    int caret = 0, anchor = 0;  // what lies between the two is marked
    double caretMoved = 0;      // when; it doesn't blink while the player writes
    float shift = 0;            // how far a long text has moved to the left

    FIELDS(onChange, onSubmit, onEnd, text, limit, kind, label, placeholder, cursor, marking)
    COMPONENT(TextField, Control)
};
