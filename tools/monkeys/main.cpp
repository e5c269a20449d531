// Lets a monkey play, and fails if it broke anything.

#include <fmt/format.h>
#include <sys/wait.h>
#include <unistd.h>

#include <chrono>
#include <csignal>
#include <filesystem>
#include <iostream>
#include <stdexcept>

#include "tasks/tutorial/TutorialControl.h"
#include "tests/engine/files/TempFolder.h"
#include "tools/monkeys/Monkey.h"

namespace {

constexpr const char* help =
    "tools/monkey [--minutes N] [--dice N] [--save FOLDER] [--picture FILE.png]\n"
    "Plays for an hour of game time, from a new save or from a copy of one that tools/playthrough has left.\n"
    "By the same dice it does the same again, but for the moments when its battery dies. The picture is what it saw "
    "last.\n";

constexpr unsigned longestMinute = 300;  // in seconds of real time, on a busy machine

struct Wishes {
    double minutes = 60;
    int dice = 1;
    std::string save, picture;
};

Wishes Read(int count, char** given) {
    Wishes wishes;
    for (int i = 1; i < count; i += 2) {
        const std::string option = given[i];
        if (i + 1 == count) throw std::runtime_error(option + " needs a value, or isn't known; see --help");
        const std::string value = given[i + 1];
        if (option == "--minutes") {
            wishes.minutes = std::stod(value);
        } else if (option == "--dice") {
            wishes.dice = std::stoi(value);
        } else if (option == "--save") {
            wishes.save = value;
        } else if (option == "--picture") {
            wishes.picture = value;
        } else {
            throw std::runtime_error(option + " isn't known; see --help");
        }
    }
    return wishes;
}

// One life: until it has played enough, or the battery dies.
int Live(const Wishes& wishes, const std::string& folder) {
    // The sanitizer then tells where it hangs.
    std::signal(SIGALRM, [](int) { std::raise(SIGSEGV); });
    alarm(longestMinute);
    TutorialControl::isForPlayers = true;
    Monkey monkey(wishes.dice, folder);
    while (monkey.MinutesPlayed() < wishes.minutes) {
        alarm(longestMinute);
        monkey.Play(1);
    }
    fmt::print("{:.0f} minutes by dice {}: {} faults, {}\n", monkey.MinutesPlayed(), wishes.dice, monkey.Faults(),
               monkey.Story());
    if (!wishes.picture.empty()) monkey.Picture(wishes.picture);
    return monkey.Faults() > 0;
}

}  // namespace

int main(int count, char** given) {
    if (count == 2 && std::string(given[1]) == "--help") {
        std::cout << help;
        return 0;
    }
    try {
        const Wishes wishes = Read(count, given);
        TempFolder folder;
        if (!wishes.save.empty())
            std::filesystem::copy(wishes.save, folder / "save", std::filesystem::copy_options::recursive);
        while (true) {
            const pid_t life = fork();
            if (life == 0) std::exit(Live(wishes, folder));
            int end = 0;
            waitpid(life, &end, 0);
            if (WIFEXITED(end)) return WEXITSTATUS(end);
            if (WTERMSIG(end) != SIGKILL) throw std::runtime_error(fmt::format("ended by signal {}", WTERMSIG(end)));
        }
    } catch (const std::exception& error) {
        std::cout << "error: " << error.what() << "\n";
        return 1;
    }
}
