#include "core/save/SaveMender.h"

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

}  // namespace

Mended Mend(const std::string& stored) {
    // A single wrong character can make either form look like the other one.
    Mended plain = Salvage(stored).Run();
    if (plain.isWhole) return plain;
    Mended encoded = Salvage(ChecksummedBase64::DeobfuscateDamaged(stored, IsJson)).Run();
    return encoded.isWhole || encoded.json.size() > plain.json.size() ? encoded : plain;
}

}  // namespace SaveMender
