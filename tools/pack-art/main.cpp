// pack-art DRAWINGS PACKED WATCHED: turns every SVG below the folder DRAWINGS into a picture below the folder PACKED.
//
// The game reads PACKED/index.txt, whose lines are, with a tab between any two things,
//   picture NAME HASH SIZE DRAWN PIVOT BORDER [TEXT-NUMBER [TEXT-SIGN]]      12 numbers, as the game's Sprite has them
//   broken NAME WHY
// and whose picture files hold width and height as 32-bit numbers, and the pixels, compressed.
//
// A drawing whose hash hasn't changed is not drawn again. WATCHED is the list of files that the build watches.

#include <fmt/format.h>
#include <fmt/ranges.h>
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
#include <stdexcept>

#include "Drawing.h"

namespace fs = std::filesystem;

namespace {

struct Drawing {
    std::string name, file;
    std::string line;  // in the index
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

std::string Compress(const Picture& picture) {
    int32_t size[] = {picture.width, picture.height};
    std::string out(sizeof size + ZSTD_compressBound(picture.pixels.size()), '\0');
    std::memcpy(out.data(), size, sizeof size);
    out.resize(sizeof size + ZSTD_compress(out.data() + sizeof size, out.size() - sizeof size, picture.pixels.data(),
                                           picture.pixels.size(), 1));
    return out;
}

// A path as lists of dependencies have it, where a space would end it.
std::string Listed(const fs::path& path) {
    std::string listed;
    for (char c : path.string()) listed += c == ' ' ? std::string("\\ ") : std::string(1, c);
    return listed;
}

// The drawings in the order of their names, and a list of all that was looked at.
std::vector<Drawing> FindDrawings(const fs::path& root, std::string& looked) {
    std::vector<Drawing> drawings;
    auto note = [&](const fs::path& path) { looked += " " + Listed(path); };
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

fs::path FileOf(const fs::path& out, std::string_view name) {
    return out / fmt::format("{}.picture", name);
}

std::string Describe(const Picture& p, const Settings& s) {
    float wide = p.fullWidth, high = p.fullHeight, unit = s.unit;
    float numbers[] = {p.svgWidth * unit,         p.svgHeight * unit, p.left / wide,      1 - (p.top + p.height) / high,
                       (p.left + p.width) / wide, 1 - p.top / high,   s.pivot[0],         s.pivot[1],
                       s.border[0] * unit,        s.border[1] * unit, s.border[2] * unit, s.border[3] * unit};
    return fmt::format("{}\t{}", fmt::join(numbers, "\t"), s.text);
}

// The lines that an earlier run wrote, by their beginnings up to the hash.
std::map<std::string, std::string> ReadOldLines(const fs::path& index) {
    std::map<std::string, std::string> lines;
    std::ifstream stream(index);
    for (std::string line; std::getline(stream, line);) {
        size_t end = 0;
        for (int i = 0; i < 3 && end != line.npos; ++i) end = line.find('\t', end + 1);
        if (end != line.npos) lines[line.substr(0, end)] = line;
    }
    return lines;
}

void Pack(Drawing& drawing, const std::map<std::string, std::string>& oldLines, uint64_t toolHash,
          const fs::path& out) {
    fs::path file = FileOf(out, drawing.name);
    try {
        std::string svg = ReadFile(drawing.file);
        std::string start = fmt::format("picture\t{}\t{:016x}", drawing.name, Hash(svg, toolHash));
        auto old = oldLines.find(start);
        if (old != oldLines.end() && fs::exists(file)) {
            drawing.line = old->second;
            return;
        }
        Settings settings = ReadSettings(drawing.name, svg);
        Picture picture = Draw(svg, settings.scale);
        fs::create_directories(file.parent_path());
        WriteFile(file, Compress(picture));
        drawing.line = start + "\t" + Describe(picture, settings);
    } catch (const std::exception& problem) {
        std::string fault = problem.what();
        std::replace(fault.begin(), fault.end(), '\n', ' ');
        drawing.line = fmt::format("broken\t{}\t{}", drawing.name, fault);
        std::cerr << fmt::format("error: {}: {}\n", drawing.file, fault);
        fs::remove(file);
    }
}

// Pictures whose drawings are gone.
void RemoveLeftOvers(const fs::path& out, const std::vector<Drawing>& drawings) {
    std::set<fs::path> used;
    for (auto& drawing : drawings) used.insert(FileOf(out, drawing.name));
    std::vector<fs::path> unused;
    for (auto& entry : fs::recursive_directory_iterator(out))
        if (entry.path().extension() == ".picture" && !used.contains(entry.path())) unused.push_back(entry.path());
    for (auto& path : unused) fs::remove(path);
}

void Run(const fs::path& root, const fs::path& out, const fs::path& watched, const fs::path& self) {
    fs::create_directories(out);
    fs::path index = out / "index.txt";
    std::string looked;
    std::vector<Drawing> drawings = FindDrawings(root, looked);
    std::map<std::string, std::string> oldLines = ReadOldLines(index);
    uint64_t toolHash = Hash(ReadFile(self));
    InParallel(drawings.size(), [&](size_t i) { Pack(drawings[i], oldLines, toolHash, out); });
    RemoveLeftOvers(out, drawings);
    std::string lines;
    for (const Drawing& drawing : drawings) lines += drawing.line + "\n";
    WriteFile(index, lines);
    WriteFile(watched, Listed(index) + ":" + looked + "\n");
}

}  // namespace

int main(int count, char** arguments) {
    if (count != 4) {
        std::cerr << "usage: pack-art DRAWINGS PACKED WATCHED\n";
        return 2;
    }
    try {
        Run(arguments[1], arguments[2], arguments[3], arguments[0]);
    } catch (const std::exception& problem) {
        std::cerr << "pack-art: " << problem.what() << "\n";
        return 1;
    }
}
