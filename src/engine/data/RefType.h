#pragma once

#include <string>
#include <string_view>

#include "engine/data/Type.h"
#include "engine/objects/Component.h"

// A reference to an object of the same file, by its path from the file's root: "Row/Buy", "." for the root, "Ore#tap"
// for a component with a label, or "@Kaivos" for the scene's one component of a class.
class RefType : public Type {
public:
    void Read(const DataNode& from, void* value, Reader& reader) const override;
    // Points it at the object or a fitting component on it; says no if there is none.
    virtual bool Bind(void* ref, GameObject& object, std::string_view label) const = 0;
    // Marks it as naming the scene's component of a class.
    virtual void BindToScene(void* ref, Entity& placeholder) const = 0;

protected:
    static DataNode PathOf(const Entity* target);
};

// Stands for a component that is only known once the objects are part of a scene.
class ScenePlaceholder : public Entity {
public:
    explicit ScenePlaceholder(const ClassInfo& info) : info(info) {}
    static ScenePlaceholder& For(const ClassInfo& info);

    const ClassInfo& info;
};

template <class T>
struct TypeFor<Ref<T>> : RefType {
    DataNode Write(const void* value) const override { return PathOf(Target(*static_cast<const Ref<T>*>(value))); }
    void Copy(const void* from, void* to) const override { Of(to) = *static_cast<const Ref<T>*>(from); }
    bool Bind(void* ref, GameObject& object, std::string_view label) const override {
        if constexpr (std::is_same_v<T, GameObject>) {
            Of(ref) = &object;
            return label.empty();
        } else {
            for (Component* component : object.Components()) {
                if (!label.empty() && component->Label() != label) continue;
                if (T* match = dynamic_cast<T*>(component)) {
                    Of(ref) = match;
                    return true;
                }
            }
            return false;
        }
    }
    void BindToScene(void* ref, Entity& placeholder) const override { Of(ref).PointAt(placeholder); }
    void Redirect(void* value, const Redirection& redirection) const override {
        Entity* old = Of(value).Target();
        if (!old) return;
        Entity* target = redirection.NewTarget(old);
        if (target != old) Of(value) = dynamic_cast<T*>(target);
    }

private:
    static Ref<T>& Of(void* value) { return *static_cast<Ref<T>*>(value); }
    static const Entity* Target(const Ref<T>& ref) { return ref.Target(); }
};
