#include "core/save/SaveMender.h"

#include <algorithm>
#include <climits>
#include <optional>

#include "core/save/ChecksummedBase64.h"
#include "engine/data/DataNode.h"

namespace SaveMender {
namespace {

bool IsJson(std::string_view text) {
    if (text.find('\0') != text.npos) return false;  // the parser would take it for the end
    try {
        (void)DataNode::Parse(text, DataNode::Repeated::KeepLast);
        return true;
    } catch (const std::exception&) {
        return false;
    }
}

// Copies JSON, and leaves out what makes no sense: a value, or a member with its name.
class Salvage {
public:
    explicit Salvage(std::string_view json) : json(json) {}

    Mended Run() {
        if (!IsStart(Next())) return {};
        std::string left = CopyGroup();
        if (left.size() == 2 && !isWhole) return {};
        return {std::move(left), isWhole};
    }

private:
    static bool IsStart(char c) { return c == '{' || c == '['; }
    static bool IsEnd(char c) { return c == '}' || c == ']'; }
    static bool IsBehindItem(char c) { return c == ',' || IsEnd(c); }

    // The next character that isn't a blank; a comma at the end of all.
    char Next() {
        at = std::min(json.size(), json.find_first_not_of(" \t\r\n", at));
        return at < json.size() ? json[at] : ',';
    }

    // An object or a list, with all that is whole in it.
    std::string CopyGroup() {
        const char start = json[at++], end = start == '{' ? '}' : ']';
        std::string copy(1, start);
        open += end;
        while (Next() != end || !MayClose()) {
            const std::size_t item = at;
            const char first = Next();
            const std::string name = CopyName();
            const bool fits = (start == '{') == !name.empty();
            // What belongs around this group tells that its end is missing.
            const bool isOuter = open.find(first) < open.size() - 1 || (!fits && (!name.empty() || IsStart(first)));
            if (item == json.size() || (isOuter && open.size() > 1)) {
                isWhole = false;
                at = item;
                open.pop_back();
                return copy + end;
            }
            const std::string value = fits ? CopyValue() : "";
            if (value.empty()) {
                isWhole = false;
                at = item;
                SkipItem();
            } else {
                if (copy.size() > 1) copy += ',';
                copy += name + value;
            }
            if (Next() == ',' && at < json.size()) ++at;
        }
        ++at;
        open.pop_back();
        return copy + end;
    }

    // Behind the last bracket only a checksum may follow: one in the middle belongs to the damage.
    bool MayClose() const { return open.size() > 1 || json.find('"', at) == json.npos; }

    // With its colon; empty if there is none.
    std::string CopyName() {
        const std::size_t start = at;
        std::string name = Next() == '"' ? CopyLeaf() : "";
        if (!name.empty() && Next() == ':') {
            ++at;
            return name + ':';
        }
        at = start;
        return {};
    }

    std::string CopyValue() {
        constexpr std::size_t deepest = 100;
        if (IsStart(Next())) return open.size() < deepest ? CopyGroup() : "";
        std::string value = CopyLeaf();
        return IsBehindItem(Next()) ? value : "";
    }

    // A text, a number or a word. A number at the very end may have lost some of its digits.
    std::string CopyLeaf() {
        std::size_t end = at + 1;
        if (Next() == '"') {
            while (end < json.size() && json[end] != '"') end += json[end] == '\\' ? 2 : 1;
            ++end;
        } else {
            end = json.find_first_of(",]}", at);
        }
        if (end > json.size()) return {};
        const std::string_view leaf = json.substr(at, end - at);
        if (!IsJson(leaf)) return {};
        at = end;
        return std::string(leaf);
    }

    // To the next comma of this group, or its end.
    void SkipItem() {
        int depth = 0;
        for (const std::size_t start = at; at < json.size(); ++at) {
            const char c = json[at];
            if (depth == 0 && at > start && IsBehindItem(c)) return;
            if (IsStart(c)) ++depth;
            if (IsEnd(c) && depth > 0) --depth;
        }
    }

    const std::string_view json;
    std::size_t at = 0;
    std::string open;  // the brackets that are still to come, the innermost last
    bool isWhole = true;
};

// How likely that is what the file said. A passage that stood there a day ago isn't damaged now, and one that has come
// back is right.
int Weigh(const ChecksummedBase64::Original& original, std::string_view damaged, std::string_view dayBefore) {
    const auto stood = [&](std::string_view text) {
        constexpr std::size_t around = 6, group = 3;
        const std::size_t start = original.place - std::min(original.place, around);
        return dayBefore.find(text.substr(std::min(start, text.size()), around + group + around)) != dayBefore.npos;
    };
    return 4 * (stood(original.bytes) - stood(damaged)) + static_cast<int>(original.wrong);
}

// What the file said, if there is no doubt about it.
std::optional<std::string> FindOriginal(const std::string& stored, const std::string& dayBefore) {
    const std::string damaged = ChecksummedBase64::DeobfuscateDamaged(stored);
    // If it still makes sense, any character may have been another one, unless that day tells.
    int best = IsJson(damaged) ? 0 : INT_MIN;
    std::optional<std::string> found;
    for (ChecksummedBase64::Original& original : ChecksummedBase64::FindOriginals(stored, IsJson)) {
        const int weight = Weigh(original, damaged, dayBefore);
        if (weight < best) continue;
        found = weight > best ? std::optional(std::move(original.bytes)) : std::nullopt;
        best = weight;
    }
    return found;
}

}  // namespace

Mended Mend(const std::string& stored, const std::string& dayBefore) {
    // A single wrong character can make either form look like the other one.
    Mended plain = Salvage(stored).Run();
    if (plain.isWhole) return plain;
    if (std::optional<std::string> original = FindOriginal(stored, dayBefore)) return {std::move(*original), true};
    Mended encoded = Salvage(ChecksummedBase64::DeobfuscateDamaged(stored)).Run();
    encoded.isWhole = false;
    return encoded.json.size() > plain.json.size() ? encoded : plain;
}

}  // namespace SaveMender
