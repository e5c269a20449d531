// pack-art DRAWINGS PACKED CACHE: packs every SVG below the folder DRAWINGS onto the pages in the folder PACKED.
//
// The game reads PACKED/index.txt, whose lines are, with a tab between any two things,
//   group NAME KEY PAGES                   its pages are the files NAME-0.page and so on
//   sprite NAME PAGE UV SIZE DRAWN PIVOT BORDER [TEXT-NUMBER [TEXT-SIGN]]      16 numbers, as the game's Sprite has
//   them broken NAME WHY
// and whose page files hold width and height as 32-bit numbers, and the pixels, compressed.
//
// Drawings are known by a hash of what is in them: one that didn't change is not drawn again, and a group in which
// nothing changed keeps its pages. CACHE holds the drawn ones, and the list of files that the build watches.

#include <fmt/format.h>
#include <zstd.h>

#include <algorithm>
#include <atomic>
#include <cstring>
#include <filesystem>
#include <fstream>
#include <future>
#include <iostream>
#include <map>
#include <set>
#include <sstream>
#include <stdexcept>

#include "Drawing.h"
#include "PagePacker.h"

namespace fs = std::filesystem;

namespace {

struct Drawing {
    std::string name, file, svg, error;
    uint64_t hash = 0;
    Settings settings;
    Picture picture;
};

struct Group {
    uint64_t key = 0;
    std::vector<Drawing*> drawings;
};

uint64_t Hash(const std::string& text, uint64_t hash = 0xcbf29ce484222325) {
    for (unsigned char c : text) hash = (hash ^ c) * 0x100000001b3;
    return hash;
}

std::string ReadFile(const fs::path& file) {
    std::ifstream stream(file, std::ios::binary);
    return {std::istreambuf_iterator<char>(stream), {}};
}

void WriteFile(const fs::path& file, const std::string& content) {
    std::ofstream stream(file, std::ios::binary);
    if (!(stream << content).flush()) throw std::runtime_error("can't write " + file.string());
}

template <class Work>
void InParallel(size_t count, Work work) {
    std::atomic<size_t> next = 0;
    std::vector<std::future<void>> threads;
    for (size_t i = 0; i < std::min<size_t>(count, std::max(1u, std::thread::hardware_concurrency())); ++i)
        threads.push_back(std::async(std::launch::async, [&] {
            for (size_t at; (at = next++) < count;) work(at);
        }));
    for (auto& thread : threads) thread.get();
}

// All numbers of a picture stand in front of its pixels in one block, so that it is read and written at once.
constexpr size_t numbersSize = offsetof(Picture, pixels);

std::string Compress(const void* numbers, size_t size, const std::vector<uint8_t>& pixels) {
    std::string out(size + ZSTD_compressBound(pixels.size()), '\0');
    std::memcpy(out.data(), numbers, size);
    out.resize(size + ZSTD_compress(out.data() + size, out.size() - size, pixels.data(), pixels.size(), 1));
    return out;
}

bool ReadCached(const fs::path& file, Picture& picture) {
    std::string bytes = ReadFile(file);
    if (bytes.size() < numbersSize) return false;
    std::memcpy(static_cast<void*>(&picture), bytes.data(), numbersSize);
    picture.pixels.resize(size_t(picture.width) * picture.height * 4);
    return ZSTD_decompress(picture.pixels.data(), picture.pixels.size(), bytes.data() + numbersSize,
                           bytes.size() - numbersSize) == picture.pixels.size();
}

// The drawings in the order of their names, and a list of all that was looked at.
std::vector<Drawing> FindDrawings(const fs::path& root, std::string& looked) {
    std::vector<Drawing> drawings;
    auto note = [&](const fs::path& path) {
        looked += " ";
        for (char c : path.string()) looked += c == ' ' ? std::string("\\ ") : std::string(1, c);
    };
    note(root);
    for (auto& entry : fs::recursive_directory_iterator(root)) {
        const fs::path& path = entry.path();
        if (!entry.is_directory() && path.extension() != ".svg") continue;
        note(path);
        if (entry.is_directory()) continue;
        Drawing& drawing = drawings.emplace_back();
        drawing.file = path.string();
        drawing.name = path.lexically_relative(root).replace_extension().generic_string();
    }
    std::sort(drawings.begin(), drawings.end(), [](auto& a, auto& b) { return a.name < b.name; });
    return drawings;
}

void Report(Drawing& drawing, const std::exception& problem) {
    drawing.error = problem.what();
    std::replace(drawing.error.begin(), drawing.error.end(), '\n', ' ');
}

void DrawOrReadCached(Drawing& drawing, const fs::path& cache) {
    fs::path file = cache / fmt::format("{:016x}", drawing.hash);
    if (ReadCached(file, drawing.picture)) return;
    drawing.picture = Draw(drawing.svg, drawing.settings.scale);
    WriteFile(file, Compress(&drawing.picture, numbersSize, drawing.picture.pixels));
}

// The groups of the last time: their first line, and the whole.
std::map<std::string, std::string> ReadOldGroups(const fs::path& index) {
    std::map<std::string, std::string> groups;
    std::ifstream stream(index);
    std::string* group = nullptr;
    for (std::string line; std::getline(stream, line);) {
        if (line.starts_with("group\t")) group = &groups[line.substr(0, line.rfind('\t'))];
        if (group) *group += line + "\n";
    }
    return groups;
}

std::string SpriteLine(const Drawing& drawing, Place place, const Page& page) {
    const Picture& p = drawing.picture;
    const Settings& s = drawing.settings;
    float wide = p.fullWidth, high = p.fullHeight, pageWide = page.width, pageHigh = page.height, unit = s.unit;
    float numbers[] = {place.x / pageWide,
                       place.y / pageHigh,
                       (place.x + p.width) / pageWide,
                       (place.y + p.height) / pageHigh,
                       p.svgWidth * unit,
                       p.svgHeight * unit,
                       p.left / wide,
                       1 - (p.top + p.height) / high,
                       (p.left + p.width) / wide,
                       1 - p.top / high,
                       s.pivot[0],
                       s.pivot[1],
                       s.border[0] * unit,
                       s.border[1] * unit,
                       s.border[2] * unit,
                       s.border[3] * unit};
    return fmt::format("sprite\t{}\t{}\t{}\t{}\n", drawing.name, place.page, fmt::join(numbers, "\t"), s.text);
}

std::string PackGroup(const std::string& name, Group& group, const std::string& firstLine, const fs::path& out,
                      const fs::path& cache) {
    InParallel(group.drawings.size(), [&](size_t i) {
        try {
            DrawOrReadCached(*group.drawings[i], cache);
        } catch (const std::exception& problem) {
            Report(*group.drawings[i], problem);
        }
    });
    std::string lines;
    std::vector<const Picture*> pictures;
    std::vector<Place> places;
    std::vector<Drawing*> whole;
    for (Drawing* drawing : group.drawings) {
        if (drawing->error.empty()) {
            pictures.push_back(&drawing->picture);
            whole.push_back(drawing);
        } else {
            lines += fmt::format("broken\t{}\t{}\n", drawing->name, drawing->error);
        }
    }
    std::vector<Page> pages = Pack(pictures, places);
    for (size_t i = 0; i < whole.size(); ++i) lines += SpriteLine(*whole[i], places[i], pages[places[i].page]);
    InParallel(pages.size(), [&](size_t i) {
        int size[] = {pages[i].width, pages[i].height};
        WriteFile(out / fmt::format("{}-{}.page", name, i), Compress(size, sizeof size, pages[i].pixels));
    });
    for (Drawing* drawing : group.drawings) drawing->picture = {};
    return fmt::format("{}\t{}\n{}", firstLine, pages.size(), lines);
}

// Calls use(kind, name, rest) for each line of an index.
template <class Use>
void ForEachLine(const std::string& index, Use use) {
    std::istringstream stream(index);
    for (std::string kind, name, rest; std::getline(stream, kind, '\t');) {
        std::getline(stream, name, '\t');
        std::getline(stream, rest);
        use(kind, name, rest);
    }
}

// Cached drawings that nobody has any more, and pages that nothing fills.
void RemoveLeftOvers(const fs::path& out, const fs::path& cache, const std::vector<Drawing>& drawings,
                     const std::string& index) {
    std::set<fs::path> used;
    for (auto& drawing : drawings) used.insert(cache / fmt::format("{:016x}", drawing.hash));
    ForEachLine(index, [&](auto& kind, auto& name, auto& rest) {
        if (kind != "group") return;
        for (int i = std::stoi(rest.substr(rest.find('\t'))); i-- > 0;)
            used.insert(out / fmt::format("{}-{}.page", name, i));
    });
    std::vector<fs::path> unused;
    for (auto& entry : fs::directory_iterator(cache))
        if (entry.path() != cache / "index.d" && !used.contains(entry.path())) unused.push_back(entry.path());
    for (auto& entry : fs::directory_iterator(out))
        if (entry.path().extension() == ".page" && !used.contains(entry.path())) unused.push_back(entry.path());
    for (auto& path : unused) fs::remove(path);
}

void Run(const fs::path& root, const fs::path& out, const fs::path& cache, const fs::path& self) {
    fs::create_directories(out);
    fs::create_directories(cache);
    fs::path index = out / "index.txt";
    std::string looked;
    std::vector<Drawing> drawings = FindDrawings(root, looked);
    uint64_t toolHash = Hash(ReadFile(self));
    InParallel(drawings.size(), [&](size_t i) {
        Drawing& drawing = drawings[i];
        drawing.svg = ReadFile(drawing.file);
        drawing.settings.group = drawing.name.substr(0, drawing.name.find('/'));
        try {
            drawing.settings = ReadSettings(drawing.name, drawing.svg);
        } catch (const std::exception& problem) {
            Report(drawing, problem);
        }
        drawing.hash = Hash(drawing.svg, toolHash ^ uint64_t(drawing.settings.scale * 1000));
    });

    std::map<std::string, Group> groups;
    for (Drawing& drawing : drawings) {
        Group& group = groups[drawing.settings.group];
        group.key = Hash(fmt::format("{} {}", drawing.name, drawing.hash), group.key);
        group.drawings.push_back(&drawing);
    }
    std::map<std::string, std::string> oldGroups = ReadOldGroups(index);
    std::string lines;
    for (auto& [name, group] : groups) {
        std::string firstLine = fmt::format("group\t{}\t{:016x}", name, group.key);
        auto old = oldGroups.find(firstLine);
        lines += old != oldGroups.end() ? old->second : PackGroup(name, group, firstLine, out, cache);
    }
    RemoveLeftOvers(out, cache, drawings, lines);
    WriteFile(index, lines);
    WriteFile(cache / "index.d", index.string() + ":" + looked + "\n");
    ForEachLine(lines, [&](auto& kind, auto& name, auto& rest) {
        if (kind == "broken") std::cerr << "error: " << (root / name).string() << ".svg: " << rest << "\n";
    });
}

}  // namespace

int main(int count, char** arguments) {
    if (count != 4) {
        std::cerr << "usage: pack-art DRAWINGS PACKED CACHE\n";
        return 2;
    }
    try {
        Run(arguments[1], arguments[2], arguments[3], arguments[0]);
    } catch (const std::exception& problem) {
        std::cerr << "pack-art: " << problem.what() << "\n";
        return 1;
    }
}
