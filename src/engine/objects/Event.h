#pragma once

#include <algorithm>
#include <memory>
#include <utility>
#include <vector>

#include "engine/data/BoundCalls.h"
#include "engine/objects/Callback.h"

// Something that others may listen to, in code and in data files. Adding the same listener twice is adding it once.
// Listeners may come, go, or be destroyed while it is raised: who has gone is not called, who comes hears the next one.
// One that fails is logged, and the others are called all the same.
template <class... Args>
class Event {
public:
    Event() = default;
    Event(Event&&) noexcept = default;
    Event& operator=(Event&&) noexcept = default;
    // Listeners stay with the original: only what data files bound is copied.
    Event(const Event& other) : calls(other.calls) {}
    Event& operator=(const Event& other) { return *this = Event(other); }

    template <class Owner, class Function>
    void Add(Owner&& owner, Function function) {
        Callback<Args...> listener(std::forward<Owner>(owner), function);
        if (!list) list = std::make_shared<List>();
        for (const auto& known : list->listeners) {
            if (known == listener) return;
        }
        if (list->raising == 0) std::erase_if(list->listeners, [](const auto& known) { return !known; });
        list->listeners.push_back(std::move(listener));
    }
    template <class Owner, class Function>
    void Remove(Owner&& owner, Function function) {
        Callback<Args...> listener(std::forward<Owner>(owner), function);
        Remove([&](const auto& known) { return known == listener; });
    }
    // Removes everything that this owner has added.
    void RemoveAll(const Entity* owner) {
        Remove([&](const auto& known) { return known.BelongsTo(owner); });
    }
    void Clear() {
        Remove([](const auto&) { return true; });
        calls.reset();
    }

    void Raise(Args... args) {
        // Held here, since what is called may end the event and whatever it belongs to.
        auto heldList = list;
        if (auto heldCalls = calls) CallBound(*heldCalls, args...);
        if (!heldList) return;
        auto& [listeners, raising] = *heldList;
        ++raising;
        for (std::size_t i = 0, count = listeners.size(); i < count; ++i) {
            // A listener that adds another may move the list.
            if (Callback<Args...> listener = listeners[i]) listener.Try(args...);
        }
        --raising;
    }
    void operator()(Args... args) { Raise(args...); }

    bool HasListeners() const {
        return calls || (list && std::any_of(list->listeners.begin(), list->listeners.end(),
                                             [](const auto& listener) { return static_cast<bool>(listener); }));
    }

private:
    template <class T>
    friend struct TypeFor;

    struct List {
        std::vector<Callback<Args...>> listeners;
        int raising = 0;
    };

    template <class Condition>
    void Remove(Condition condition) {
        if (!list) return;
        if (list->raising > 0) {
            for (auto& known : list->listeners) {
                if (condition(known)) known = {};
            }
        } else {
            std::erase_if(list->listeners, condition);
        }
    }

    std::shared_ptr<List> list;         // none until somebody listens
    std::shared_ptr<BoundCalls> calls;  // what data files bound to it
};
