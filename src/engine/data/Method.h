#pragma once

#include <span>
#include <string>
#include <string_view>
#include <type_traits>
#include <utility>
#include <vector>

#include "engine/data/DataNode.h"
#include "engine/data/Reader.h"
#include "engine/data/Types.h"

class Component;

// What data files, and tools that drive the game, hand to a method: it becomes whatever type the method takes.
class Argument {
public:
    explicit Argument(const DataNode& value) : value(value) {}

    template <class T>
    requires(!std::is_same_v<T, Argument>) operator T() const {
        T result{};
        // Enums arrive as names from data files and as numbers from events.
        Reader reader("an argument", value.IsNumber() ? Reader::Rules::Save : Reader::Rules::Data);
        TypeOf<T>().Read(value, &result, reader);
        return result;
    }

private:
    const DataNode& value;
};

// A method that data files may name. It takes as many of the arguments at hand as it can, the last ones first in line.
struct Method {
    std::string_view name;
    // Gives back what the method returned, if data can hold it.
    DataNode (*call)(Component& object, std::span<const DataNode> arguments);
};

// Starts a routine that a method called from outside has returned.
template <class T>
class Routine;
template <class T>
void StartReturned(Component& object, Routine<T> routine);

// Collects METHODS(…) of a class.
template <class Self>
struct MethodList {
    std::vector<Method>& methods;

    template <class Call>
    void operator()(std::string_view name, Call) {
        constexpr bool takesNone = std::is_invocable_v<Call, Self&>;
        constexpr bool takesOne = std::is_invocable_v<Call, Self&, Argument>;
        constexpr bool takesTwo = std::is_invocable_v<Call, Self&, Argument, Argument>;
        static_assert(takesNone || takesOne || takesTwo, "a listed method has one form, with at most two arguments");
        methods.push_back(
            {name, [](Component& object, std::span<const DataNode> arguments) {
                 Self& self = static_cast<Self&>(object);
                 Call call;
                 std::size_t count = arguments.size();
                 if constexpr (takesTwo) {
                     if (count >= 2) {
                         return Result(self, [&]() -> decltype(auto) {
                             return call(self, Argument(arguments[count - 2]), Argument(arguments[count - 1]));
                         });
                     }
                 }
                 if constexpr (takesOne) {
                     if (count >= 1) {
                         return Result(self,
                                       [&]() -> decltype(auto) { return call(self, Argument(arguments[count - 1])); });
                     }
                 }
                 if constexpr (takesNone) {
                     return Result(self, [&]() -> decltype(auto) { return call(self); });
                 } else {
                     throw std::runtime_error("the method needs " +
                                              std::string(takesOne ? "an argument" : "two arguments"));
                 }
             }});
    }

private:
    template <class T>
    struct IsRoutine : std::false_type {};
    template <class T>
    struct IsRoutine<Routine<T>> : std::true_type {};

    template <class Call>
    static DataNode Result(Component& object, Call call) {
        using Returned = std::decay_t<decltype(call())>;
        if constexpr (IsRoutine<Returned>::value) {
            StartReturned(object, call());
        } else if constexpr (SimpleValue<Returned> || std::is_enum_v<Returned>) {
            Returned returned = call();
            return TypeOf<Returned>().Write(&returned);
        } else {
            call();
        }
        return {};
    }
};
