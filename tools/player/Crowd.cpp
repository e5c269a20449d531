#include "tools/player/Crowd.h"

#include <fmt/format.h>
#include <signal.h>
#include <sys/prctl.h>
#include <sys/wait.h>
#include <unistd.h>

#include <algorithm>
#include <cstdio>
#include <map>
#include <stdexcept>
#include <thread>

#include "tests/engine/files/TempFolder.h"

namespace {

[[noreturn]] void PlayAlone(const Habits& habits, int days, const std::string& journalFile) {
    bool done = false;
    try {
        Journal journal;
        Player player(habits, journal);
        for (int day = 0; day < days; ++day) player.PlayDay();
        done = Files::Write(journalFile, journal.ToJson());
    } catch (const std::exception& error) {
        fmt::print(stderr, "{}\n", error.what());
    }
    std::fflush(stderr);
    _exit(done ? 0 : 1);
}

}  // namespace

std::vector<Journal> PlayTogether(const std::vector<Habits>& players, int days) {
    const TempFolder folder;
    const auto fileOf = [&](std::size_t player) { return folder / std::to_string(player); };
    std::map<pid_t, std::size_t> playing;
    std::vector<Journal> journals(players.size());
    const std::size_t seats = std::max(1u, std::thread::hardware_concurrency());
    for (std::size_t next = 0; next < players.size() || !playing.empty();) {
        if (next < players.size() && playing.size() < seats) {
            const pid_t process = fork();
            if (process < 0) throw std::runtime_error("no process can be started");
            if (!process) {
                // Whoever ends the tool ends them all. SIGTERM won't do: the game takes it for a wish to leave.
                prctl(PR_SET_PDEATHSIG, SIGKILL);
                if (!std::freopen((fileOf(next) + ".log").c_str(), "w", stderr)) _exit(1);
                PlayAlone(players[next], days, fileOf(next));
            }
            playing.emplace(process, next++);
            continue;
        }
        int state = 0;
        const std::size_t player = playing.extract(wait(&state)).mapped();
        if (state) {
            for (const auto& [process, other] : playing) kill(process, SIGKILL);
            const std::string log = Files::Read(fileOf(player) + ".log").value_or("");
            throw std::runtime_error("a player came to no end:\n" +
                                     log.substr(log.size() - std::min<std::size_t>(log.size(), 2000)));
        }
        journals[player] = Journal::FromJson(Files::Read(fileOf(player)).value_or(""));
    }
    return journals;
}
