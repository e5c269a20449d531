#include "engine/render/Atlas.h"

#include <zstd.h>

#include <cstring>
#include <deque>
#include <map>
#include <set>
#include <stdexcept>

#include "engine/app/Log.h"
#include "engine/data/Parsing.h"
#include "engine/data/Utf8.h"
#include "engine/files/Files.h"

namespace Atlas {
namespace {

// Counts as a person does: a run of digits is one number.
struct NaturalOrder {
    using is_transparent = void;

    static bool IsDigit(char c) { return c >= '0' && c <= '9'; }
    static std::string_view Digits(std::string_view text) {
        size_t end = 0;
        while (end < text.size() && IsDigit(text[end])) ++end;
        return text.substr(0, end);
    }
    bool operator()(std::string_view a, std::string_view b) const {
        while (!a.empty() && !b.empty()) {
            if (IsDigit(a[0]) && IsDigit(b[0])) {
                std::string_view left = Digits(a), right = Digits(b);
                if (left.size() != right.size()) return left.size() < right.size();
                if (left != right) return left < right;
                a.remove_prefix(left.size()), b.remove_prefix(right.size());
            } else {
                if (a[0] != b[0]) return static_cast<unsigned char>(a[0]) < static_cast<unsigned char>(b[0]);
                a.remove_prefix(1), b.remove_prefix(1);
            }
        }
        return a.size() < b.size();
    }
};

constexpr int checksSize = 32, check = 8, largestPage = 4096;

const Sprite placeholder{.name = "placeholder", .size = {1, 1}, .border = {}};

std::deque<Sprite> sprites;
std::map<std::string_view, const Sprite*, NaturalOrder> byName;
std::map<int, const Sprite*> byNumber;
std::map<char32_t, const Sprite*> bySign;
std::deque<std::string> pages{""};  // their files; the first is the engine's own, with checks
std::set<std::string> joined;

Page Checks() {
    Page page{checksSize, checksSize, {}};
    for (int y = 0; y < checksSize; ++y)
        for (int x = 0; x < checksSize; ++x)
            for (uint8_t part : (x / check + y / check) % 2 ? std::array<uint8_t, 4>{255, 0, 255, 255}
                                                            : std::array<uint8_t, 4>{42, 48, 68, 255})
                page.pixels.push_back(part);
    return page;
}

std::string ReadFile(const std::string& path) {
    auto content = Files::Read(path);
    if (!content) throw std::runtime_error("it can't be opened");
    return std::move(*content);
}

// One line of an index, taken apart at its tabs.
class Line {
public:
    explicit Line(std::string_view text) : rest(text) {}

    std::string_view Word() {
        size_t end = std::min(rest.find('\t'), rest.size());
        std::string_view word = rest.substr(0, end);
        rest.remove_prefix(std::min(end + 1, rest.size()));
        return word;
    }
    float Number() {
        std::string_view word = Word();
        if (std::optional<float> number = ParseNumber<float>(word)) return *number;
        throw std::runtime_error(fmt::format("\"{}\" should be a number", word));
    }

private:
    std::string_view rest;
};

void Keep(Sprite&& sprite) {
    const Sprite& kept = sprites.emplace_back(std::move(sprite));
    byName.erase(kept.name);  // its key is the old sprite's own name
    byName.emplace(kept.name, &kept);
}

void ReadPicture(Line line, const std::string& folder) {
    Sprite sprite;
    sprite.name = line.Word();
    line.Word();  // only the build needs the hash
    for (Vector2* pair : {&sprite.size, &sprite.drawn.min, &sprite.drawn.max, &sprite.pivot})
        pair->x = line.Number(), pair->y = line.Number();
    for (float* edge : {&sprite.border.left, &sprite.border.bottom, &sprite.border.right, &sprite.border.top})
        *edge = line.Number();
    std::string_view inText = line.Word(), sign = line.Word();
    sprite.page = int(pages.size());
    pages.push_back(fmt::format("{}/{}.picture", folder, sprite.name));
    Keep(std::move(sprite));
    if (!inText.empty()) byNumber[std::stoi(std::string(inText))] = &sprites.back();
    if (!sign.empty()) bySign[Utf8::Next(sign)] = &sprites.back();
}

// A broken drawing keeps its name and shows checks.
void ReadBroken(Line line, const std::string& folder) {
    Sprite sprite = placeholder;
    sprite.name = line.Word();
    Log::Error("picture {} of {} is broken: {}", sprite.name, folder, line.Word());
    Keep(std::move(sprite));
}

void ReadIndex(const std::string& folder) {
    std::string index = ReadFile(folder + "/index.txt");
    for (std::string_view rest = index; !rest.empty();) {
        size_t end = std::min(rest.find('\n'), rest.size());
        Line line(rest.substr(0, end));
        rest.remove_prefix(std::min(end + 1, rest.size()));
        std::string_view kind = line.Word();
        if (kind == "picture")
            ReadPicture(line, folder);
        else if (kind == "broken")
            ReadBroken(line, folder);
        else
            throw std::runtime_error(fmt::format("a line starts with \"{}\"", kind));
    }
}

}  // namespace

bool Join(const std::string& folder) {
    if (!joined.insert(folder).second) return true;
    try {
        ReadIndex(folder);
        return true;
    } catch (const std::exception& problem) {
        Log::Error("the pictures in {} can't all be read: {}", folder, problem.what());
        return false;
    }
}

const Sprite* Find(std::string_view name) {
    auto found = byName.find(name);
    return found == byName.end() ? nullptr : found->second;
}

std::vector<const Sprite*> Folder(std::string_view folder) {
    std::string start = std::string(folder) + "/";
    std::vector<const Sprite*> found;
    for (auto it = byName.lower_bound(start); it != byName.end() && it->first.starts_with(start); ++it)
        found.push_back(it->second);
    return found;
}

const Sprite* InText(int number) {
    auto found = byNumber.find(number);
    return found == byNumber.end() ? nullptr : found->second;
}

const Sprite* InText(char32_t sign) {
    auto found = bySign.find(sign);
    return found == bySign.end() ? nullptr : found->second;
}

const Sprite& Placeholder() {
    return placeholder;
}

Page ReadPage(int page) {
    const std::string& path = pages.at(page);
    if (path.empty()) return Checks();
    try {
        std::string file = ReadFile(path);
        int32_t size[2] = {};
        if (file.size() > sizeof size) std::memcpy(size, file.data(), sizeof size);
        if (size[0] <= 0 || size[1] <= 0 || size[0] > largestPage || size[1] > largestPage)
            throw std::runtime_error("it has no size");
        Page read{size[0], size[1], std::vector<uint8_t>(size_t(size[0]) * size[1] * 4)};
        size_t length = ZSTD_decompress(read.pixels.data(), read.pixels.size(), file.data() + sizeof size,
                                        file.size() - sizeof size);
        if (length != read.pixels.size()) throw std::runtime_error("its pixels are damaged");
        return read;
    } catch (const std::exception& problem) {
        Log::Error("picture {} can't be read: {}", path, problem.what());
        return Checks();
    }
}

}  // namespace Atlas
