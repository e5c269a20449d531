#include "core/save/SaveFile.h"

#include <cmath>

#include "engine/app/Log.h"
#include "engine/data/Parsing.h"

namespace {

// Numbers may have become texts, and truth values numbers, on their way through the years. What isn't finite went wrong
// in some sum, and is none.
std::optional<double> ToNumber(const DataNode& value) {
    if (value.IsNumber()) return value.Number();
    if (value.IsBool()) return value.Bool();
    if (value.IsNone()) return 0;
    const std::optional<double> number = ParseNumber<double>(value.Text());
    return number && std::isfinite(*number) ? number : std::nullopt;
}

// Nobody owns less than nothing of what is counted in such numbers.
bool IsAmount(const BigDouble& number) {
    return number >= 0 && !number.IsInfinity();
}

template <class T>
std::optional<T> As(const DataNode&) {
    return {};
}
template <>
std::optional<bool> As(const DataNode& value) {
    return value.IsBool() ? std::optional(value.Bool()) : std::nullopt;
}
template <>
std::optional<std::int64_t> As(const DataNode& value) {
    return value.IsInteger() ? std::optional(value.Integer()) : std::nullopt;
}
template <>
std::optional<double> As(const DataNode& value) {
    return value.IsNumber() && !value.IsInteger() ? std::optional(value.Number()) : std::nullopt;
}
template <>
std::optional<std::string> As(const DataNode& value) {
    return value.IsText() ? std::optional(value.Text()) : std::nullopt;
}
template <>
std::optional<DateTime> As(const DataNode& value) {
    return DateTime::ParseIso(value.Text());
}

}  // namespace

SaveFile::SaveFile(const DataNode& content) {
    for (const auto& [key, value] : content.Children()) data[key] = value;
}

std::string SaveFile::ToJson() const {
    return DataNode(DataNode::Members(data.begin(), data.end())).ToJson();
}

const DataNode* SaveFile::Find(const std::string& key) const {
    auto found = data.find(key);
    return found == data.end() ? nullptr : &found->second;
}

void SaveFile::AddData(const std::string& key, SaveValue value) {
    data[key] = std::move(value);
}
void SaveFile::DeleteKey(const std::string& key) {
    data.erase(key);
}
bool SaveFile::HasKey(const std::string& key) const {
    return data.contains(key);
}

std::string SaveFile::GetString(const std::string& key, const std::string& defVal) const {
    const DataNode* value = Find(key);
    if (!value) return defVal;
    if (value->IsNone() || value->IsText()) return value->Text();
    if (value->IsNumber() && !value->IsInteger()) return fmt::format("{}", value->Number());
    return value->ToJson();
}

int SaveFile::GetInt(const std::string& key, int defVal) const {
    const DataNode* value = Find(key);
    if (!value) return defVal;
    double number = std::nearbyint(ToNumber(*value).value_or(NAN));
    if (std::abs(number) <= 0x1p31 && number != 0x1p31) return static_cast<int>(number);
    Log::Error("The save has {} under {}, where a whole number belongs", value->ToJson(), key);
    return defVal;
}

double SaveFile::GetDouble(const std::string& key, double defVal) const {
    const DataNode* value = Find(key);
    if (!value) return defVal;
    if (std::optional<double> number = ToNumber(*value)) return *number;
    Log::Error("The save has {} under {}, where a number belongs", value->ToJson(), key);
    return defVal;
}

BigDouble SaveFile::GetBigDouble(const std::string& key, double defVal) {
    auto found = data.find(key);
    if (found == data.end()) return defVal;
    DataNode& value = found->second;
    std::optional<BigDouble> number;
    if (value.IsText()) {
        number = BigDouble::TryParse(value.Text());
    } else if (const DataNode* mantissa = value.Find("mantissa"), *exponent = value.Find("exponent");
               mantissa && exponent) {
        number = BigDouble(mantissa->Number(), exponent->Integer());
        value = SaveValue(*number);
    } else {
        number = ToNumber(value);
    }
    if (number && IsAmount(*number)) return *number;
    Log::Error("Invalid type for GetBigDouble: {}, value: {}", value.KindName(), value.ToJson());
    // Some are read again and again, but only written when they change.
    data.erase(found);
    return defVal;
}

template <class T>
T SaveFile::Get(const std::string& key, T defVal) const {
    const DataNode* value = Find(key);
    if (!value) return defVal;
    if (std::optional<T> held = As<T>(*value)) return *held;
    Log::Error("Invalid type for GetValueAs<{}>: {}, value: {}", ReadableName(typeid(T)), value->KindName(),
               value->ToJson());
    return defVal;
}
template bool SaveFile::Get(const std::string&, bool) const;
template int SaveFile::Get(const std::string&, int) const;
template std::int64_t SaveFile::Get(const std::string&, std::int64_t) const;
template double SaveFile::Get(const std::string&, double) const;
template std::string SaveFile::Get(const std::string&, std::string) const;
template DateTime SaveFile::Get(const std::string&, DateTime) const;

std::vector<std::string> SaveFile::GetStringArray(const std::string& key) const {
    if (!HasKey(key)) return {};
    std::string text = GetString(key);
    std::vector<std::string_view> parts = Split(text, ARRAY_SEPARATOR);
    return {parts.begin(), parts.end()};
}

std::vector<int> SaveFile::GetIntArray(const std::string& key) const {
    if (GetString(key).empty()) return {};
    std::vector<int> values;
    for (const std::string& part : GetStringArray(key)) {
        std::optional<int> value = ParseNumber<int>(part);
        if (!value) {
            Log::Error("GetIntArray failed: {} is not a valid int. Returning empty array", part);
            return {};
        }
        values.push_back(*value);
    }
    return values;
}

std::vector<int> SaveFile::GetIntArray(const std::string& key, int defSize, int defVal) const {
    std::vector<int> values = GetIntArray(key);
    if (std::ssize(values) > defSize) Log::Warning("Ladattiin int array joka on pienempi kuin haettu koko!");
    values.resize(defSize, defVal);
    return values;
}

std::vector<float> SaveFile::GetFloatArray(const std::string& key) const {
    if (GetString(key).empty()) return {};
    std::vector<float> values;
    for (const std::string& part : GetStringArray(key)) {
        std::optional<float> value = ParseNumber<float>(part);
        if (!value) Log::Error("The save has \"{}\" among the numbers of {}", part, key);
        values.push_back(value.value_or(0));
    }
    return values;
}
