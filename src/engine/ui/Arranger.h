#pragma once

#include <cstdint>
#include <vector>

#include "engine/objects/Component.h"

// What gives rects their places and sizes by what they hold. It works once something about its object, or right below
// it, has changed.
class Arranger : public Component {
public:
    // Arranges all that has changed on what is shown, until everything has found its place. The app does so before
    // drawing; call it to know sizes and places earlier.
    static void ArrangeAll();

    void OnEnable() override;
    void OnDisable() override;

protected:
    virtual void Arrange() = 0;

private:
    bool IsDue() const;

    static inline std::vector<Arranger*> shown;

    std::uint32_t version = 0;  // of the content that it has arranged
    Vector2 size;               // that it did it for
    bool arranged = false;

    COMPONENT(Arranger, Component)
};
