#include "engine/data/Enum.h"

#include <stdexcept>

#include "engine/data/Parsing.h"

EnumNames::EnumNames(const char* enumName, const char* list) : enumName(enumName) {
    int next = 0;
    for (std::string_view item : Split(list, ',')) {
        item = Trim(item);
        if (item.empty()) continue;
        if (auto equals = item.find('='); equals != item.npos) {
            std::optional<int> number = ParseNumber<int>(item.substr(equals + 1));
            if (!number) {
                throw std::logic_error(this->enumName + ": the value of " + std::string(item) + " is no plain number");
            }
            next = *number;
            item = Trim(item.substr(0, equals));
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
