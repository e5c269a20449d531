#pragma once

#include "engine/objects/Component.h"

class Text;

// The log on the screen, for developers who play on a phone. A small button opens it, and counts the errors that nobody
// has seen yet.
class LogViewer : public Component {
public:
    void OnUpdate() override;

private:
    void OnButtonPressed();
    void ShowLines() const;
    void ShowErrors() const;

    Ref<GameObject> panel;
    Ref<Text> buttonText, linesText;
    FIELDS(panel, buttonText, linesText)

    int linesKnown = -1;
    static inline int errorsSeen = 0;  // in all scenes
    METHODS(OnButtonPressed)
    COMPONENT(LogViewer, Component)
};
