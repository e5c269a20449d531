#pragma once

#include "engine/objects/Component.h"
#include "engine/objects/PerRun.h"
#include "engine/objects/World.h"

// The base of a controller that the scene's own file holds, with all that belongs to it. Asking for it never makes one:
//
//     class UIControl : public OnlyInScene<UIControl> { … COMPONENT(UIControl, Component) };
//
// A controller with an OnCreate of its own calls OnlyInScene::OnCreate() there.
template <class T>
class OnlyInScene : public Component {
public:
    // None in a scene without it.
    static Ref<T> Instance() {
        if (!*instance) instance = World::Find<T>(GameObject::Hidden::Include);
        return *instance;
    }

    // The first one stays; any other goes at once, with all of its object.
    void OnCreate() override {
        if (!*instance) {
            instance = static_cast<T*>(this);
        } else if (instance->Get() != this) {
            World::DestroyNow(&Object());
        }
    }

private:
    static inline PerRun<Ref<T>> instance;
};
