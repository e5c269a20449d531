#pragma once

#include <string_view>

#include "engine/data/ClassInfo.h"
#include "engine/data/Fields.h"
#include "engine/objects/Callback.h"
#include "engine/objects/GameObject.h"
#include "engine/objects/Ref.h"
#include "engine/routines/Run.h"

// What makes a game object do something. A class overrides the callbacks it needs; an exception in one is logged with
// the object's path, and the game goes on.
class Component : public Entity {
public:
    Component() = default;

    // Once, when the whole template or scene it belongs to is built and its fields are set; on hidden objects too.
    virtual void OnCreate() {}
    // Once, before the first update after it was first shown.
    virtual void OnStart() {}
    // Whenever it begins or ceases to be shown and enabled.
    virtual void OnEnable() {}
    virtual void OnDisable() {}
    // Every frame while shown and enabled; the late ones after all routines and delayed calls.
    virtual void OnUpdate() {}
    virtual void OnLateUpdate() {}
    virtual void OnDestroy() {}

    GameObject& Object() const { return *object; }
    template <class T>
    Ref<T> Get() const {
        return object->Get<T>();
    }
    bool Enabled() const { return enabled; }
    void SetEnabled(bool newEnabled);
    // Whether its object is shown, with all its parents.
    bool Shown() const { return object->Shown(); }
    // What tells it from others of its class on the same object: "tap" in "KokoAnimaatio tap".
    std::string_view Label() const { return label; }

    // Runs a routine, which may be another component's, up to its first wait. It ends when this component's object is
    // hidden or destroyed, or when the component it belongs to is destroyed.
    template <class T>
    RoutineHandle StartRoutine(Routine<T> routine);
    // Those that this component runs.
    void StopAllRoutines();

    // Calls a method of this component after some seconds of game time, also while it is hidden; and then again and
    // again, if `every` is set. A method may wait for several calls.
    template <class Class>
    void CallLater(void (Class::*method)(), float seconds, float every = 0) {
        Schedule(Callback<>(static_cast<Class*>(this), method), seconds, every);
    }
    // Drops all waiting calls of that method.
    template <class Class>
    void CancelCall(void (Class::*method)()) {
        Cancel(Callback<>(static_cast<Class*>(this), method));
    }
    template <class Class>
    bool WaitsForCall(void (Class::*method)()) const {
        return Waits(Callback<>(const_cast<Class*>(static_cast<const Class*>(this)), method));
    }
    void CancelAllCalls();

    virtual const ClassInfo& GetClass() const = 0;

private:
    friend class GameObject;
    friend class World;
    friend class Prototype;
    friend struct FieldAccess;
    friend struct ClassBuilder;
    friend struct RoutinePromise;
    friend RoutineHandle Routines::Start(RoutineFrame& frame, std::function<void()> release, Component* host);
    using FieldsBase = void;

    void Schedule(Callback<> call, float seconds, float every);
    void Cancel(const Callback<>& call);
    bool Waits(const Callback<>& call) const;

    GameObject* object = nullptr;
    std::string_view label;
    std::uint32_t number = 0;  // counts up with each that is made
    int instanceIndex = -1, updateIndex = -1, lateUpdateIndex = -1;
    bool enabled = true, running = false, created = false, started = false, usedRoutines = false, ending = false;
};

// The component as a T, or null if it is none. T may also be an interface that it implements.
template <class T>
T* As(Component* component) {
    // Look-ups are everywhere, and asking the class is much faster than dynamic_cast.
    if constexpr (ClassInfo::Describes<T>) {
        return component->GetClass().Is(ClassInfo::Of<T>()) ? static_cast<T*>(component) : nullptr;
    } else {
        return dynamic_cast<T*>(component);
    }
}

// -- the look-ups of GameObject --

template <class T>
Ref<T> GameObject::Get() const {
    for (Component* component : components) {
        if (T* found = As<T>(component)) return found;
    }
    return {};
}

template <class T>
std::vector<Ref<T>> GameObject::GetAll() const {
    std::vector<Ref<T>> found;
    for (Component* component : components) {
        if (T* match = As<T>(component)) found.push_back(match);
    }
    return found;
}

template <class T>
Ref<T> GameObject::GetBelow(Hidden hidden) const {
    if (hidden == Hidden::Skip && !shown) return {};
    if (Ref<T> found = Get<T>()) return found;
    for (GameObject* child : children) {
        if (Ref<T> found = child->GetBelow<T>(hidden)) return found;
    }
    return {};
}

template <class T>
std::vector<Ref<T>> GameObject::GetAllBelow(Hidden hidden) const {
    if (hidden == Hidden::Skip && !shown) return {};
    std::vector<Ref<T>> found = GetAll<T>();
    for (GameObject* child : children) {
        auto more = child->GetAllBelow<T>(hidden);
        found.insert(found.end(), more.begin(), more.end());
    }
    return found;
}

template <class T>
Ref<T> GameObject::GetAbove() const {
    for (const GameObject* object = this; object; object = object->parent) {
        if (Ref<T> found = object->Get<T>()) return found;
    }
    return {};
}

template <class T>
Ref<T> GameObject::Add() {
    return static_cast<T*>(&AddComponent(ClassInfo::Of<T>()));
}
