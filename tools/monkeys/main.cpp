// Lets a monkey play, and fails if it broke anything.

#include <fmt/format.h>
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
    "By the same dice it does the same again. The picture is what it saw last.\n";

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
            std::filesystem::copy(wishes.save, std::string(folder), std::filesystem::copy_options::recursive);
        // The sanitizer then tells where it hangs.
        std::signal(SIGALRM, [](int) { std::raise(SIGSEGV); });
        TutorialControl::isForPlayers = true;
        Monkey monkey(wishes.dice, folder);
        for (double minute = 1; minute <= wishes.minutes; ++minute) {
            alarm(longestMinute);
            monkey.Play(minute);
        }
        fmt::print("{:.0f} minutes by dice {}: {} faults, {}\n", wishes.minutes, wishes.dice, monkey.Faults(),
                   monkey.Place());
        if (!wishes.picture.empty()) monkey.Picture(wishes.picture);
        return monkey.Faults() > 0;
    } catch (const std::exception& error) {
        std::cout << "error: " << error.what() << "\n";
        return 1;
    }
}
