// Waits while the game is closed, and tells the player what he wanted to be told. It is given the list of that, and
// ends as soon as the list is gone: then he plays again, and what he hasn't seen yet is taken back.

#include <fcntl.h>
#include <poll.h>
#include <spawn.h>
#include <sys/inotify.h>
#include <sys/timerfd.h>
#include <sys/wait.h>
#include <unistd.h>

#include <filesystem>
#include <fstream>
#include <sstream>

#include "platform/ReminderCommands.h"
#include "platform/ReminderList.h"

namespace {

// Who only looks at another window is back soon, and needs no timer.
constexpr std::time_t secondsTillHandover = 60;

// What a command prints; none if it can't be run, or fails.
std::optional<std::string> Run(const ReminderCommands::Command& command) {
    std::vector<char*> arguments;
    for (const std::string& argument : command) arguments.push_back(const_cast<char*>(argument.c_str()));
    arguments.push_back(nullptr);
    int ends[2];
    if (pipe2(ends, O_CLOEXEC) != 0) return {};
    posix_spawn_file_actions_t files;
    posix_spawn_file_actions_init(&files);
    posix_spawn_file_actions_adddup2(&files, ends[1], STDOUT_FILENO);
    pid_t child = 0;
    const bool runs = posix_spawnp(&child, arguments[0], &files, nullptr, arguments.data(), environ) == 0;
    posix_spawn_file_actions_destroy(&files);
    close(ends[1]);
    std::string text;
    char part[256];
    for (ssize_t count; runs && (count = read(ends[0], part, sizeof part)) > 0;) text.append(part, count);
    close(ends[0]);
    int result = -1;
    if (!runs || waitpid(child, &result, 0) != child || result != 0) return {};
    return text;
}

class Watch {
public:
    explicit Watch(std::string newList) : list(std::move(newList)) {
        inotify_add_watch(changes, list.c_str(), IN_DELETE_SELF | IN_MOVE_SELF);
    }

    bool IsListThere() const { return std::filesystem::exists(list); }

    // By the device's clock, which goes on while it sleeps, and may be changed. Says whether the list is still there.
    bool WaitUntil(std::optional<std::time_t> moment) const {
        itimerspec end{};
        end.it_value.tv_sec = moment.value_or(0);  // 0 is never
        timerfd_settime(timer, TFD_TIMER_ABSTIME, &end, nullptr);
        pollfd sources[]{{timer, POLLIN, 0}, {changes, POLLIN, 0}};
        if (IsListThere()) poll(sources, 2, -1);
        return IsListThere();
    }

private:
    std::string list;
    int changes = inotify_init1(IN_CLOEXEC), timer = timerfd_create(CLOCK_REALTIME, TFD_CLOEXEC);
};

// Gives the number by which it can be taken back.
std::string Show(const ReminderList::Message& message) {
    for (const auto& command : ReminderCommands::Notification(message)) {
        std::string answer = Run(command).value_or("");
        std::erase_if(answer, [](char letter) { return letter < '0' || letter > '9'; });
        if (!answer.empty()) return answer;
    }
    return {};
}

void Remind(ReminderList reminders, const Watch& watch) {
    std::vector<std::string> shown;
    while (reminders.Next() || !shown.empty()) {
        if (!watch.WaitUntil(reminders.Next())) break;
        for (const auto& message : reminders.TakeDue(std::time(nullptr))) {
            if (std::string number = Show(message); !number.empty()) shown.push_back(number);
        }
    }
    for (const std::string& number : shown) Run(ReminderCommands::Withdrawal(number));
}

}  // namespace

int main(int count, char** arguments) {
    if (count < 2) return 1;
    const std::string list = arguments[1];
    const bool isDue = count > 2;  // a timer has started it
    const std::string program = std::filesystem::read_symlink("/proc/self/exe");
    if (!isDue && daemon(0, 0) != 0) return 1;
    const Watch watch(list);
    std::stringstream text;
    text << std::ifstream(list).rdbuf();
    const ReminderList reminders(text.str());
    const std::optional<std::time_t> next = reminders.Next();
    if (!next) return 0;
    const std::time_t handover = std::time(nullptr) + secondsTillHandover;
    if (!isDue && *next > handover) {
        if (!watch.WaitUntil(handover) || Run(ReminderCommands::Timer(program, list, *next))) return 0;
    }
    Remind(reminders, watch);
}
