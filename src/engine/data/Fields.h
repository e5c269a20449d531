#pragma once

#include <type_traits>

struct FieldAccess;

// FIELDS(a, b, …) lists the members of a class that data files and saves may set: once, for reading, writing and
// copying. Up to 250 names.
#define FIELDS(...)                            \
    friend struct ::FieldAccess;               \
    template <class Visitor>                   \
    void VisitFields(Visitor& visit) {         \
        (void)visit;                           \
        FIELDS_EACH(FIELDS_VISIT, __VA_ARGS__) \
    }

// NOT_SAVED(a, b, …) lists the other members of a record that is saved: what need not outlast a restart.
#define NOT_SAVED(...)                         \
    friend struct ::FieldAccess;               \
    template <class Visitor>                   \
    void VisitUnsavedFields(Visitor& visit) {  \
        FIELDS_EACH(FIELDS_VISIT, __VA_ARGS__) \
    }

#define FIELDS_VISIT(name) visit(#name, name);

#define FIELDS_PARENS ()
#define FIELDS_EXPAND(...) FIELDS_EXPAND3(FIELDS_EXPAND3(FIELDS_EXPAND3(FIELDS_EXPAND3(__VA_ARGS__))))
#define FIELDS_EXPAND3(...) FIELDS_EXPAND2(FIELDS_EXPAND2(FIELDS_EXPAND2(FIELDS_EXPAND2(__VA_ARGS__))))
#define FIELDS_EXPAND2(...) FIELDS_EXPAND1(FIELDS_EXPAND1(FIELDS_EXPAND1(FIELDS_EXPAND1(__VA_ARGS__))))
#define FIELDS_EXPAND1(...) FIELDS_EXPAND0(FIELDS_EXPAND0(FIELDS_EXPAND0(FIELDS_EXPAND0(__VA_ARGS__))))
#define FIELDS_EXPAND0(...) __VA_ARGS__
#define FIELDS_EACH(macro, ...) __VA_OPT__(FIELDS_EXPAND(FIELDS_STEP(macro, __VA_ARGS__)))
#define FIELDS_STEP(macro, first, ...) macro(first) __VA_OPT__(FIELDS_AGAIN FIELDS_PARENS(macro, __VA_ARGS__))
#define FIELDS_AGAIN() FIELDS_STEP

// METHODS(A, B, …) lists the methods of a component that data files may call.
#define METHODS(...)                            \
    friend struct ::FieldAccess;                \
    template <class Self, class List>           \
    static void ListOwnMethods(List& list) {    \
        FIELDS_EACH(METHODS_ENTRY, __VA_ARGS__) \
    }

#define METHODS_ENTRY(name) \
    list(#name,             \
         [](Self& self, auto... arguments) -> decltype(self.name(arguments...)) { return self.name(arguments...); });

// Reaches the private lists that FIELDS, METHODS, COMPONENT and RECORD write into a class.
struct FieldAccess {
    template <class T, class Visitor>
    static constexpr bool HasFields = requires {
        &T::template VisitFields<Visitor>;
    };

    // Visits the fields of T's bases, then T's own.
    template <class T, class Visitor>
    static void Visit(T& instance, Visitor& visit) {
        if constexpr (requires { typename T::FieldsBase; }) {
            using Base = typename T::FieldsBase;
            if constexpr (!std::is_void_v<Base>) {
                Visit<Base>(instance, visit);
                if constexpr (HasFields<Base, Visitor>) {
                    // A class without fields of its own shows its base's: they were visited.
                    if constexpr (std::is_same_v<decltype(&T::template VisitFields<Visitor>),
                                                 decltype(&Base::template VisitFields<Visitor>)>) {
                        return;
                    }
                }
            }
        }
        if constexpr (HasFields<T, Visitor>) instance.T::template VisitFields<Visitor>(visit);
    }

    // Visits what NOT_SAVED lists in T and its bases.
    template <class T, class Visitor>
    static void VisitUnsaved(T& instance, Visitor& visit) {
        if constexpr (requires { typename T::FieldsBase; }) {
            if constexpr (!std::is_void_v<typename T::FieldsBase>)
                VisitUnsaved<typename T::FieldsBase>(instance, visit);
        }
        if constexpr (requires { &T::template VisitUnsavedFields<Visitor>; })
            instance.T::template VisitUnsavedFields<Visitor>(visit);
    }

    template <class T, class List>
    static void ListMethods(List& list) {
        if constexpr (requires { &T::template ListOwnMethods<T, List>; }) T::template ListOwnMethods<T, List>(list);
    }
};
