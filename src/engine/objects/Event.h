#pragma once

#include <memory>
#include <utility>
#include <vector>

#include "engine/data/BoundCalls.h"
#include "engine/objects/Callback.h"

// Something that others may listen to, in code and in data files. Adding the same listener twice is adding it once.
// Listeners may come, go, or be destroyed while it is raised: who has gone is not called, who comes hears the next one.
template <class... Args>
class Event {
public:
    template <class Owner, class Function>
    void Add(Owner&& owner, Function function) {
        Callback<Args...> listener(std::forward<Owner>(owner), function);
        for (const auto& known : listeners) {
            if (known == listener) return;
        }
        if (raising == 0) std::erase_if(listeners, [](const auto& known) { return !known; });
        listeners.push_back(std::move(listener));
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
        struct Raising {
            int& count;
            explicit Raising(int& count) : count(count) { ++count; }
            ~Raising() { --count; }
        } guard(raising);
        if (calls) CallBound(*calls, args...);
        for (std::size_t i = 0, count = listeners.size(); i < count; ++i) {
            // Held here, since a listener that adds another may move the list.
            if (Callback<Args...> listener = listeners[i]) listener(args...);
        }
    }
    void operator()(Args... args) { Raise(args...); }

    bool HasListeners() const {
        for (const auto& listener : listeners) {
            if (listener) return true;
        }
        return calls != nullptr;
    }

private:
    template <class T>
    friend struct TypeFor;

    template <class Condition>
    void Remove(Condition condition) {
        if (raising > 0) {
            for (auto& known : listeners) {
                if (condition(known)) known = {};
            }
        } else {
            std::erase_if(listeners, condition);
        }
    }

    std::vector<Callback<Args...>> listeners;
    std::shared_ptr<BoundCalls> calls;  // what data files bound to it
    int raising = 0;
};
