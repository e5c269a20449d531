#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

// The names of an enum's values, as data files and people write them.
class EnumNames {
public:
    // `list` is the enum's own text between its braces: "nothing = 0, locked, mineShop = 20".
    EnumNames(const char* enumName, const char* list);

    // Empty for a value without a name.
    std::string_view Name(int value) const;
    std::optional<int> Value(std::string_view name) const;
    const std::vector<std::pair<std::string, int>>& All() const { return values; }
    const std::string enumName;

private:
    std::vector<std::pair<std::string, int>> values;
};

// Declares an enum class whose values data files can name: ENUM(Rarity, common, uncommon, rare = 5). Values are plain
// numbers.
#define ENUM(Name, ...)                                    \
    enum class Name : int { __VA_ARGS__ };                 \
    inline const EnumNames& NamesOf(Name) {                \
        static const EnumNames names(#Name, #__VA_ARGS__); \
        return names;                                      \
    }

template <class E>
std::string_view EnumName(E value) {
    return NamesOf(value).Name(static_cast<int>(value));
}
