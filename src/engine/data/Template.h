#pragma once

#include <functional>
#include <stdexcept>

#include "engine/data/Prototype.h"
#include "engine/data/Reader.h"
#include "engine/data/RefType.h"
#include "engine/data/Types.h"

// A template file whose root carries a T: data files name it, code makes copies of it.
template <class T>
class Template {
public:
    Template() = default;
    explicit Template(std::string name) : name(std::move(name)) {}

    explicit operator bool() const { return !name.empty(); }
    const std::string& Name() const { return name; }

    // A copy below the parent, or at the top of the scene, posed as its file says.
    Ref<T> Make(Ref<GameObject> parent = {}) const { return RootOf(Prototype::Get(name).Make(parent)); }
    // The same at a point of the world.
    Ref<T> MakeAt(Vector2 position, Ref<GameObject> parent = {}) const {
        return RootOf(Prototype::Get(name).Make(parent, position));
    }

private:
    template <class Any>
    friend struct TypeFor;

    Ref<T> RootOf(GameObject& object) const {
        if constexpr (std::is_same_v<T, GameObject>) {
            return &object;
        } else {
            Ref<T> root = object.Get<T>();
            if (!root) throw std::runtime_error("the template " + name + " has no " + ReadableName(typeid(T)));
            return root;
        }
    }

    std::string name;
};

// Templates that data files name are only read when first used. This reads them all, and tells which don't carry what
// they are used for; the test of all data calls it.
void CheckNamedTemplates();
void CheckTemplateLater(const std::string& name, const std::string& wanted, bool (*fits)(const GameObject& root));

template <class T>
struct TypeFor<Template<T>> : ValueType<Template<T>> {
    void Read(const DataNode& from, void* value, Reader& reader) const override {
        if (!from.IsText()) {
            reader.Error(from, "the name of a template belongs here");
            return;
        }
        *static_cast<Template<T>*>(value) = Template<T>(from.Text());
        if (from.Text().empty()) return;
        CheckTemplateLater(from.Text(), ReadableName(typeid(T)), [](const GameObject& root) {
            if constexpr (std::is_same_v<T, GameObject>)
                return true;
            else
                return static_cast<bool>(root.Get<T>());
        });
    }
    DataNode Write(const void* value) const override { return static_cast<const Template<T>*>(value)->Name(); }
};
