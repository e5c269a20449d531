// Lets a monkey play, and fails if it broke anything.

#include <fmt/format.h>
#include <sys/wait.h>
#include <unistd.h>

#include <csignal>
#include <filesystem>
#include <iostream>
#include <optional>
#include <stdexcept>

#include "tasks/tutorial/TutorialControl.h"
#include "tests/engine/files/TempFolder.h"
#include "tools/monkeys/CloudProcess.h"
#include "tools/monkeys/Monkey.h"
#include "tools/monkeys/Newcomer.h"

namespace {

constexpr const char* help =
    "tools/monkey [--minutes N] [--dice N] [--save FOLDER] [--other FOLDER] [--picture FILE.png]\n"
    "Plays for an hour of game time, from a new save or from a copy of one that tools/playthrough has left. It\n"
    "exchanges that for the other one now and then. With odd dice its friends are behind a server.\n"
    "By the same dice it does the same again, but for the moments when its battery or the server dies. The picture is\n"
    "what it saw last.\n"
    "tools/monkey --newcomers N [--dice N]\n"
    "So many people get the game for the first time and tap at random. Tells how far they came, and what was wrong.\n";

constexpr unsigned longestMinute = 900;  // in seconds of real time, on a busy machine

struct Wishes {
    double minutes = 60;
    int dice = 1, newcomers = 0;
    std::string save, other, picture;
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
        } else if (option == "--newcomers") {
            wishes.newcomers = std::stoi(value);
        } else if (option == "--save") {
            wishes.save = value;
        } else if (option == "--other") {
            wishes.other = value;
        } else if (option == "--picture") {
            wishes.picture = value;
        } else {
            throw std::runtime_error(option + " isn't known; see --help");
        }
    }
    return wishes;
}

// One life: until it has played enough, or the battery dies.
int Live(const Wishes& wishes, const std::string& folder, const CloudProcess* cloud) {
    // The sanitizer then tells where it hangs.
    std::signal(SIGALRM, [](int) { std::raise(SIGSEGV); });
    alarm(longestMinute);
    Monkey::Surroundings surroundings;
    if (cloud) surroundings = {cloud->Address(), [cloud] { cloud->End(); }};
    Monkey monkey(wishes.dice, folder, surroundings);
    while (monkey.MinutesPlayed() < wishes.minutes) {
        alarm(longestMinute);
        monkey.Play(1);
    }
    fmt::print("{:.0f} minutes by dice {}: {} faults, {}\n", monkey.MinutesPlayed(), wishes.dice, monkey.Faults(),
               monkey.Story());
    if (!wishes.picture.empty()) monkey.Picture(wishes.picture);
    return monkey.Faults() > 0;
}

// One life after the other. Says whether anything broke.
int LiveOn(const Wishes& wishes, const std::string& folder, CloudProcess* cloud) {
    pid_t life = 0;
    while (true) {
        if (life == 0) life = fork();
        if (life == 0) std::exit(Live(wishes, folder, cloud));
        int end = 0;
        const pid_t dead = wait(&end);
        if (cloud && cloud->Replace(dead, end)) continue;
        if (WIFEXITED(end)) return WEXITSTATUS(end);
        if (WTERMSIG(end) != SIGKILL) throw std::runtime_error(fmt::format("ended by signal {}", WTERMSIG(end)));
        life = 0;
    }
}

void CopyFolder(const std::string& from, const std::string& to) {
    std::filesystem::create_directories(std::filesystem::path(to).parent_path());
    std::filesystem::copy(from, to, std::filesystem::copy_options::recursive);
}

}  // namespace

int main(int count, char** given) {
    if (count == 2 && std::string(given[1]) == "--help") {
        std::cout << help;
        return 0;
    }
    try {
        const Wishes wishes = Read(count, given);
        TutorialControl::isForPlayers = true;
        if (wishes.newcomers > 0) return MeetNewcomers(wishes.newcomers, wishes.dice);
        TempFolder folder;
        if (!wishes.save.empty()) CopyFolder(wishes.save, folder / "save");
        if (!wishes.other.empty()) CopyFolder(wishes.other + "/MainSave", folder / "others/0");
        std::optional<CloudProcess> cloud;
        if (wishes.dice % 2) cloud.emplace(folder / "save/cloud/store.db");
        return LiveOn(wishes, folder, cloud ? &*cloud : nullptr);
    } catch (const std::exception& error) {
        std::cout << "error: " << error.what() << "\n";
        return 1;
    }
}
