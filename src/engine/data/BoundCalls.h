#pragma once

#include <initializer_list>
#include <memory>
#include <span>
#include <string>
#include <type_traits>
#include <vector>

#include "engine/data/DataNode.h"
#include "engine/objects/Ref.h"

class Component;
struct ClassInfo;
struct Method;

// What a data file binds to an event: { "call": "UIControl.AsetaIkkuna", "with": "mineShop" }. Without an "object" it
// goes to the scene's one component of the class.
struct BoundCall {
    const ClassInfo* component = nullptr;
    const Method* method = nullptr;
    bool hasObject = false;
    Ref<Component> target;  // on that object
    bool hasWith = false;
    DataNode with;
};
using BoundCalls = std::vector<BoundCall>;

// Calls each with what the event hands over, then its own constant.
void CallBound(const BoundCalls& calls, std::span<const DataNode> raised);

template <class... Args>
void CallBound(const BoundCalls& calls, const Args&... args) {
    auto node = [](const auto& value) {
        using T = std::decay_t<decltype(value)>;
        if constexpr (std::is_enum_v<T>)
            return DataNode(static_cast<int>(value));
        else if constexpr (std::is_convertible_v<T, DataNode>)
            return DataNode(value);
        else
            return DataNode();
    };
    if constexpr (sizeof...(Args) == 0) {
        CallBound(calls, std::span<const DataNode>());
    } else {
        const DataNode raised[] = {node(args)...};
        CallBound(calls, std::span<const DataNode>(raised));
    }
}
