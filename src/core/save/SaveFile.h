#pragma once

#include <cstdint>
#include <map>
#include <optional>
#include <string>
#include <vector>

#include "engine/data/DataNode.h"
#include "engine/numbers/BigDouble.h"
#include "foundation/texts/ToText.h"
#include "foundation/time/DateTime.h"

// What can be stored under a key. Big numbers and dates become texts at once, as they are in the file.
struct SaveValue : DataNode {
    using DataNode::DataNode;
    SaveValue(DataNode value) : DataNode(std::move(value)) {}
    SaveValue(BigDouble number) : DataNode(number.ToScientific()) {}
    SaveValue(const DateTime& date) : DataNode(date.ToIso()) {}
};

// A save file of many small values, each under a key that its owner chose. Reading never fails: what is missing or
// makes no sense gives the caller's default.
class SaveFile {
public:
    static constexpr char ARRAY_SEPARATOR = '|';

    SaveFile() = default;
    explicit SaveFile(const DataNode& content);
    std::string ToJson() const;

    void AddData(const std::string& key, SaveValue value);
    void DeleteKey(const std::string& key);
    bool HasKey(const std::string& key) const;

    std::string GetString(const std::string& key, const std::string& defVal = "") const;
    // A fraction goes to the nearest whole number, halves to the even one.
    int GetInt(const std::string& key, int defVal = 0) const;
    double GetDouble(const std::string& key, double defVal = 0) const;
    BigDouble GetBigDouble(const std::string& key, double defVal = 0);
    // The value only if it is of that very kind: bool, int64_t, double, text or DateTime. Numbers change their kind
    // when saved, so they are better asked for with the functions above.
    template <class T>
    T Get(const std::string& key, T defVal = {}) const;

    // Lists of texts and numbers are stored as one text: "1|2|3".
    template <class T>
    void SetArray(const std::string& key, const std::vector<T>& values) {
        AddData(key, ToStringColumn(values, std::string_view(&ARRAY_SEPARATOR, 1)));
    }
    void SetFloatArray(const std::string& key, const std::vector<float>& values) { SetArray(key, values); }
    std::vector<std::string> GetStringArray(const std::string& key) const;
    std::vector<int> GetIntArray(const std::string& key) const;
    // Exactly that many values: missing ones are `defVal`, surplus ones are dropped.
    std::vector<int> GetIntArray(const std::string& key, int defSize, int defVal = 0) const;
    std::vector<float> GetFloatArray(const std::string& key) const;

    std::map<std::string, DataNode> data;

private:
    const DataNode* Find(const std::string& key) const;
};
