#include "tools/player/Worth.h"

#include <fmt/format.h>
#include <sys/wait.h>
#include <unistd.h>

#include <algorithm>
#include <cstdio>
#include <map>
#include <sstream>
#include <stdexcept>
#include <thread>
#include <vector>

namespace {

// Each player lives in a process of his own, since there is one game in each.
class Playing {
public:
    Playing(std::string without, Habits habits, const std::string& of, int days) : without(std::move(without)) {
        if (!this->without.empty()) habits.leavesOut.insert(this->without);
        int ends[2];
        if (pipe(ends)) throw std::runtime_error("no pipe can be opened");
        process = fork();
        if (process < 0) throw std::runtime_error("no process can be started");
        answer = ends[0];
        if (process) {
            close(ends[1]);
            return;
        }
        if (!std::freopen("/dev/null", "w", stderr)) _exit(1);
        Journal journal;
        Player player(habits, journal);
        for (int day = 0; day < days; ++day) player.PlayDay();
        const Journal::Visit& last = journal.LastVisit();
        std::string result = fmt::format("{} {} {}\n", player.HighestLevel(), last.planet, last.income.ToScientific(3));
        for (const std::string& name : journal.NamesOf(of)) result += name + '\n';
        const bool told = write(ends[1], result.data(), result.size()) == ssize_t(result.size());
        _exit(told ? 0 : 1);
    }

    void Wait() {
        std::string all;
        char part[4096];
        for (ssize_t size; (size = read(answer, part, sizeof part)) > 0;) all.append(part, size);
        close(answer);
        int state = 0;
        waitpid(process, &state, 0);
        if (state) throw std::runtime_error("the player without " + without + " came to no end");
        std::istringstream lines(all);
        lines >> level >> planet >> income >> std::ws;
        for (std::string name; std::getline(lines, name);) used.push_back(name);
    }

    std::string without, income;
    int level = 0, planet = 0;
    std::vector<std::string> used;

private:
    pid_t process = 0;
    int answer = 0;
};

}  // namespace

void PrintWorth(const std::string& of, const Habits& habits, int days) {
    Playing all("", habits, of, days);
    all.Wait();
    fmt::print("{:>6} {:>7} {:>11}  after {} days\n{:6} {:7} {:>11}  with everything\n", "level", "planet", "a second",
               days, all.level, all.planet, all.income);
    const std::vector<std::string> names = of == "families" ? Player::Chores() : all.used;
    const std::size_t atOnce = std::max(1u, std::thread::hardware_concurrency());
    std::vector<Playing> others;
    for (std::size_t first = 0; first < names.size(); first += atOnce) {
        const std::size_t end = std::min(first + atOnce, names.size());
        for (std::size_t i = first; i < end; ++i) others.emplace_back(names[i], habits, of, days);
        for (std::size_t i = first; i < end; ++i) others[i].Wait();
    }
    std::ranges::sort(others, {}, &Playing::level);
    for (const Playing& other : others)
        fmt::print("{:6} {:7} {:>11}  without {}\n", other.level, other.planet, other.income, other.without);
}
