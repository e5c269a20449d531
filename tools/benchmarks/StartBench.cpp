#include <GLES2/gl2.h>
#include <fmt/format.h>
#include <unistd.h>

#include <chrono>
#include <cstdio>
#include <cstdlib>
#include <stdexcept>

#include "Bench.h"
#include "engine/app/GameLoop.h"
#include "engine/app/Memory.h"
#include "engine/files/Files.h"
#include "engine/render/Screen.h"

namespace {

constexpr const char* childMark = "BENCH_FIRST_FRAME";

// What the game's own main does, up to the first picture.
void ShowFirstFrame() {
    Memory::UseLargePages();
    StartOptions options;
    options.saveFolder = std::getenv(childMark);
    Files::AddAssetFolder(PROJECT_FOLDER "/tests/assets");
    Screen screen("Bench", options.width, options.height, Screen::Kind::Memory);
    GameLoop loop(screen, options);
    loop.Update(1 / 60.0);
    loop.Draw();
    glFinish();
    std::puts("seen");
    std::fflush(stdout);
    _exit(0);
}

// Starts this program anew, and waits until it has something to show.
double TimeStart(const std::string& saveFolder) {
    auto start = std::chrono::steady_clock::now();
    std::FILE* child = popen(fmt::format("{}={} /proc/{}/exe start", childMark, saveFolder, getpid()).c_str(), "r");
    bool seen = child && std::fgetc(child) == 's';
    std::chrono::duration<double, std::milli> time = std::chrono::steady_clock::now() - start;
    if (child) pclose(child);
    if (!seen) throw std::runtime_error("the gallery doesn't start");
    return time.count();
}

}  // namespace

BENCH(start) {
    if (std::getenv(childMark)) ShowFirstFrame();
    char folder[] = "/tmp/mining-bench-XXXXXX";
    if (!mkdtemp(folder)) throw std::runtime_error("there is no room in /tmp");
    Bench::Print("start.gallery", Bench::Median([&] { return TimeStart(folder); }), "ms");
    Files::Delete(folder);
}
