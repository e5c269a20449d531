#pragma once

#include <cstdint>
#include <stdexcept>
#include <string>
#include <type_traits>
#include <typeinfo>
#include <vector>

// Anything a Ref can point at: game objects and their components. Each takes a numbered place for its life; a place
// is given out again under a new number of use, so that an old Ref can tell.
class Entity {
public:
    Entity();
    virtual ~Entity();
    Entity(const Entity&) = delete;
    Entity& operator=(const Entity&) = delete;

    // Whether it still belongs to the game. What was destroyed stays readable until the end of the frame.
    bool Alive() const { return places[place].use == use; }

protected:
    // From now on every Ref to it reads as none.
    void Forget();

private:
    template <class T>
    friend class Ref;
    friend class Prototype;

    struct Place {
        Entity* entity = nullptr;
        std::uint32_t use = 0;
    };
    static inline std::vector<Place> places;
    static inline std::vector<std::uint32_t> freePlaces;

    std::uint32_t place, use;
    std::uint32_t copyIndex = 0;  // its number within the template it is copied from
};

// The class's name as a person writes it.
std::string ReadableName(const std::type_info& type);
[[noreturn]] void ThrowNoObject(const std::type_info& type);

template <class T>
struct TypeFor;

// A reference to a game object or component that reads as none once that is destroyed. Using one that is none throws,
// naming the class. T may also be an interface that a component implements.
template <class T>
class Ref {
public:
    Ref() = default;
    Ref(std::nullptr_t) {}
    Ref(T* target) {
        if (!target) return;
        const Entity* entity;
        if constexpr (std::is_base_of_v<Entity, T>) {
            entity = target;
        } else {
            entity = dynamic_cast<const Entity*>(target);
        }
        pointer = target;
        place = entity->place;
        use = entity->use;
    }
    template <class Other>
    requires(!std::is_same_v<Other, T> && std::is_convertible_v<Other*, T*>) Ref(const Ref<Other>& other)
        : pointer(other.pointer), place(other.place), use(other.use) {}

    // The object, or null once it is destroyed.
    T* Get() const { return pointer && Entity::places[place].use == use ? pointer : nullptr; }
    explicit operator bool() const { return Get() != nullptr; }
    T* operator->() const {
        T* target = Get();
        if (!target) ThrowNoObject(typeid(T));
        return target;
    }
    T& operator*() const { return *operator->(); }
    bool operator==(const Ref& other) const { return Get() == other.Get(); }
    bool operator==(const T* other) const { return Get() == other; }
    bool operator==(std::nullptr_t) const { return !Get(); }

private:
    template <class Other>
    friend class Ref;
    template <class Any>
    friend struct TypeFor;

    // A placeholder has no T to use, so this still reads as none.
    void PointAt(const Entity& placeholder) {
        pointer = nullptr;
        place = placeholder.place;
        use = placeholder.use;
    }
    Entity* Target() const {
        return use != 0 && Entity::places[place].use == use ? Entity::places[place].entity : nullptr;
    }

    T* pointer = nullptr;
    std::uint32_t place = 0, use = 0;
};
