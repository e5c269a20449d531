#pragma once

#include <cstdint>
#include <string>
#include <string_view>
#include <utility>
#include <variant>
#include <vector>

// A piece of a data file or save record as it was written: nothing, a truth value, a number, a text, a list or an
// object whose members keep their order. Everything the game reads and writes as JSON passes through it.
class DataNode {
public:
    using List = std::vector<DataNode>;
    using Members = std::vector<std::pair<std::string, DataNode>>;

    DataNode() = default;
    DataNode(bool value) : value(value) {}
    template <class Number>
    requires(std::is_arithmetic_v<Number> && !std::is_same_v<Number, bool>) DataNode(Number number) {
        if constexpr (std::is_integral_v<Number>) {
            value = static_cast<std::int64_t>(number);
        } else {
            value = static_cast<double>(number);
        }
    }
    DataNode(const char* text) : value(std::string(text)) {}
    DataNode(std::string_view text) : value(std::string(text)) {}
    DataNode(std::string text) : value(std::move(text)) {}
    DataNode(List list) : value(std::move(list)) {}
    DataNode(Members members) : value(std::move(members)) {}

    // Reads JSON; raises std::runtime_error that names the line. `onRepeated` decides about members written twice:
    // our own data files refuse them, in saves the last one holds.
    enum class Repeated { Refuse, KeepLast };
    static DataNode Parse(std::string_view json, Repeated onRepeated = Repeated::Refuse);
    // Compact JSON, or indented for people.
    std::string ToJson(bool indented = false) const;

    bool IsNone() const { return std::holds_alternative<std::monostate>(value); }
    bool IsObject() const { return std::holds_alternative<Members>(value); }
    bool IsList() const { return std::holds_alternative<List>(value); }
    bool IsText() const { return std::holds_alternative<std::string>(value); }
    bool IsBool() const { return std::holds_alternative<bool>(value); }
    bool IsInteger() const { return std::holds_alternative<std::int64_t>(value); }
    bool IsNumber() const { return IsInteger() || std::holds_alternative<double>(value); }
    const char* KindName() const;

    // Each gives a neutral value where the piece is of another kind.
    bool Bool() const;
    std::int64_t Integer() const;
    double Number() const;
    const std::string& Text() const;
    const List& Items() const;
    const Members& Children() const;

    // The member of an object by name, or null.
    const DataNode* Find(std::string_view name) const;
    // The same; nothing stands for a missing one.
    const DataNode& Get(std::string_view name) const;
    // The member of that name, made if it is missing; a piece that was no object becomes one.
    DataNode& operator[](std::string_view name);
    // Appends to the list; a piece that was no list becomes one.
    void Add(DataNode item);
    void Remove(std::string_view name);

    bool operator==(const DataNode& other) const { return value == other.value; }

    int line = 0;  // where it ends in its file, for error messages

private:
    std::variant<std::monostate, bool, std::int64_t, double, std::string, List, Members> value;
};
