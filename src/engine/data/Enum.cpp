#include "engine/data/Enum.h"

#include <charconv>
#include <stdexcept>

EnumNames::EnumNames(const char* enumName, const char* list) : enumName(enumName) {
    std::string_view rest = list;
    int next = 0;
    auto trim = [](std::string_view text) {
        auto first = text.find_first_not_of(" \n\t"), last = text.find_last_not_of(" \n\t");
        return first == text.npos ? std::string_view() : text.substr(first, last - first + 1);
    };
    while (!rest.empty()) {
        std::string_view item = rest.substr(0, rest.find(','));
        rest.remove_prefix(std::min(item.size() + 1, rest.size()));
        item = trim(item);
        if (item.empty()) continue;
        if (auto equals = item.find('='); equals != item.npos) {
            std::string_view number = trim(item.substr(equals + 1));
            auto [end, error] = std::from_chars(number.data(), number.data() + number.size(), next);
            if (error != std::errc() || end != number.data() + number.size()) {
                throw std::logic_error(this->enumName + ": the value of " + std::string(item) + " is no plain number");
            }
            item = trim(item.substr(0, equals));
        }
        values.emplace_back(item, next++);
    }
}

std::string_view EnumNames::Name(int value) const {
    for (const auto& [name, known] : values) {
        if (known == value) return name;
    }
    return {};
}

std::optional<int> EnumNames::Value(std::string_view name) const {
    for (const auto& [known, value] : values) {
        if (known == name) return value;
    }
    return {};
}
