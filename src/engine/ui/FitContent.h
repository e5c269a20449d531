#pragma once

#include "engine/ui/Arranger.h"

// Makes its object as large as what it holds: the text, picture or layout on the same object.
class FitContent : public Arranger {
protected:
    void Arrange() override;

private:
    bool width = false, height = true;  // which of them it sets
    float maxWidth = 0;                 // where lines of text break, if the width is set; 0 for no limit
    Vector2 minSize;

    FIELDS(width, height, maxWidth, minSize)
    COMPONENT(FitContent, Arranger)
};
