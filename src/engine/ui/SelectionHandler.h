#pragma once

struct Stroke;

// A component that can be the selected one: the one that the keyboard goes to, as a text field does. What is pressed is
// selected; pressing anything else ends it.
class SelectionHandler {
public:
    virtual void OnSelect() = 0;
    virtual void OnDeselect() = 0;
    // Something was written while it is selected.
    virtual void OnStroke(const Stroke&) {}

protected:
    ~SelectionHandler() = default;
};
