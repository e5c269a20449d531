#pragma once

#include <memory>
#include <string>
#include <string_view>
#include <type_traits>
#include <vector>

#include "engine/data/Type.h"

class Component;
struct ClassBuilder;
struct Method;

// What the engine knows of a component class: how data files make one and call it, and which callbacks it overrides.
struct ClassInfo {
    std::string name;
    const ClassInfo& (*base)();            // none for those right below Component
    std::unique_ptr<Component> (*make)();  // none for a class that is only a base
    const std::vector<Field>& (*fields)();
    const std::vector<Method>& (*methods)();
    bool starts = false, updates = false, updatesLate = false;

    // Those of this very class that are alive and part of the game, in no order.
    mutable std::vector<Component*> instances;

    const Method* FindMethod(std::string_view method) const;
    // Whether it is that class or derives from it.
    bool Is(const ClassInfo& other) const {
        const ClassInfo* info = this;
        while (info != &other && info->base) info = &info->base();
        return info == &other;
    }

    template <class T>
    static const ClassInfo& Of() {
        return T::Info();
    }
    // False for interfaces, and for classes that only derive from a described one.
    template <class T>
    static constexpr bool Describes = requires {
        requires std::is_same_v<typename T::InfoClass, T>;
    };

    static const ClassInfo* Find(std::string_view name);
    static const std::vector<std::unique_ptr<ClassInfo>>& All();
    static ClassInfo& Register(ClassInfo info);
};

// COMPONENT(Class, Base) belongs into every component class, and DEFINE_COMPONENT(Class) (Define.h) into its .cpp.
#define COMPONENT(Class, Base)                   \
    friend struct ::FieldAccess;                 \
    friend struct ::ClassBuilder;                \
    friend struct ::ClassInfo;                   \
    using FieldsBase = Base;                     \
    using InfoClass = Class;                     \
    static const ClassInfo& Info();              \
    const ClassInfo& GetClass() const override { \
        return Info();                           \
    }
