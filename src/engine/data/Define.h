#pragma once

// Included only by the .cpp files that define components and records: here their fields meet the reader.

#include "engine/data/Asset.h"
#include "engine/data/ClassInfo.h"
#include "engine/data/EventType.h"
#include "engine/data/Method.h"
#include "engine/data/Record.h"
#include "engine/data/RefType.h"
#include "engine/data/Template.h"
#include "engine/data/Types.h"
#include "engine/objects/Component.h"
#include "engine/routines/Routine.h"

struct ClassBuilder {
    template <class T>
    static ClassInfo Build(const char* name) {
        ClassInfo info{name, nullptr, nullptr, &Fields<T>, &Methods<T>, {}, {}, {}, {}};
        if constexpr (!std::is_same_v<typename T::FieldsBase, Component>) info.base = &T::FieldsBase::Info;
        if constexpr (!std::is_abstract_v<T>) {
            info.make = []() -> std::unique_ptr<Component> { return std::make_unique<T>(); };
        }
        // A class that doesn't override a callback shows the one of Component itself.
        info.starts = !std::is_same_v<decltype(&T::OnStart), void (Component::*)()>;
        info.updates = !std::is_same_v<decltype(&T::OnUpdate), void (Component::*)()>;
        info.updatesLate = !std::is_same_v<decltype(&T::OnLateUpdate), void (Component::*)()>;
        return info;
    }

private:
    template <class T>
    static const std::vector<Field>& Fields() {
        if constexpr (std::is_abstract_v<T>) {
            static const std::vector<Field> none;
            return none;
        } else {
            return FieldsOf<T>();
        }
    }
    template <class T>
    static const std::vector<Method>& Methods() {
        static const std::vector<Method> methods = [] {
            std::vector<Method> all;
            AddMethods<T, T>(all);
            return all;
        }();
        return methods;
    }
    // The class's own come first, so that they win over a base's of the same name.
    template <class T, class Level>
    static void AddMethods(std::vector<Method>& all) {
        MethodList<Level> list{all};
        FieldAccess::ListMethods<Level>(list);
        if constexpr (!std::is_void_v<typename Level::FieldsBase>) AddMethods<T, typename Level::FieldsBase>(all);
    }
};

#define DEFINE_COMPONENT(Class)                                                                      \
    static const ClassInfo& infoOf##Class = ClassInfo::Register(ClassBuilder::Build<Class>(#Class)); \
    const ClassInfo& Class::Info() {                                                                 \
        return infoOf##Class;                                                                        \
    }
