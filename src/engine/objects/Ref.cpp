#include "engine/objects/Ref.h"

#include <cxxabi.h>

#include <cstdlib>

Entity::Entity() {
    if (freePlaces.empty()) {
        place = static_cast<std::uint32_t>(places.size());
        places.emplace_back();
    } else {
        place = freePlaces.back();
        freePlaces.pop_back();
    }
    places[place].entity = this;
    use = ++places[place].use;
}

Entity::~Entity() {
    Forget();
    freePlaces.push_back(place);
}

void Entity::Forget() {
    if (!Alive()) return;
    ++places[place].use;
    places[place].entity = nullptr;
}

std::string ReadableName(const std::type_info& type) {
    char* name = abi::__cxa_demangle(type.name(), nullptr, nullptr, nullptr);
    std::string result = name ? name : type.name();
    std::free(name);
    return result;
}

void ThrowNoObject(const std::type_info& type) {
    throw std::runtime_error(ReadableName(type) + ": the reference is none");
}
