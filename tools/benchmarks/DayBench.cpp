#include <malloc.h>

#include "Bench.h"
#include "tests/engine/files/TempFolder.h"
#include "tools/player/Player.h"

// What hours of play leave in memory, beyond the first one's.
BENCH(memory) {
    constexpr int hours = 3;
    TempFolder folder;
    Bench::CopySaveTo(folder);
    Journal journal;
    Player player({}, journal, folder);
    auto play = [&](int hoursToPlay) {
        player.Visit(60.0 * hoursToPlay);
        return double(mallinfo2().uordblks);
    };
    const double before = play(1);
    Bench::Print("memory.hour", (play(hours) - before) / hours / 1000, "KB");
}
