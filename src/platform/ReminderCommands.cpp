#include "platform/ReminderCommands.h"

#include <cstdlib>

namespace {

constexpr const char* sender = "Mining Game";
constexpr const char* picture = "applications-games";  // every desktop has one of that name
constexpr const char* busName = "org.freedesktop.Notifications";
constexpr const char* busPath = "/org/freedesktop/Notifications";

std::string Replace(const std::string& text, char letter, const std::string& by) {
    std::string result;
    for (char one : text) result += one == letter ? by : std::string(1, one);
    return result;
}

// Notifications may have markup in their second line; ours have none.
std::string WithoutMarkup(const std::string& text) {
    return Replace(Replace(Replace(text, '&', "&amp;"), '<', "&lt;"), '>', "&gt;");
}

}  // namespace

ReminderCommands::Command ReminderCommands::Timer(const std::string& program, const std::string& list,
                                                  std::time_t moment) {
    char date[32];
    std::tm clock{};
    std::strftime(date, sizeof date, "%Y-%m-%d %H:%M:%S UTC", gmtime_r(&moment, &clock));
    Command command{"systemd-run",
                    "--user",
                    "--quiet",
                    "--collect",
                    std::string("--on-calendar=") + date,
                    "--timer-property=AccuracySec=1s"};
    // Where notifications go is known here, but not to every service manager.
    if (const char* bus = std::getenv("DBUS_SESSION_BUS_ADDRESS")) {
        command.push_back(std::string("--setenv=DBUS_SESSION_BUS_ADDRESS=") + bus);
    }
    // It would take a dollar for the beginning of a variable.
    command.insert(command.end(), {"--", Replace(program, '$', "$$"), Replace(list, '$', "$$"), "due"});
    return command;
}

std::vector<ReminderCommands::Command> ReminderCommands::Notification(const ReminderList::Message& message) {
    const std::string body = WithoutMarkup(message.body);
    return {{"notify-send", "--print-id", std::string("--app-name=") + sender, std::string("--icon=") + picture, "--",
             message.title, body},
            {"busctl", "--user", "--", "call", busName, busPath, busName, "Notify", "susssasa{sv}i", sender, "0",
             picture, message.title, body, "0", "0", "-1"}};
}

ReminderCommands::Command ReminderCommands::Withdrawal(const std::string& number) {
    return {"dbus-send",
            "--session",
            "--type=method_call",
            std::string("--dest=") + busName,
            busPath,
            std::string(busName) + ".CloseNotification",
            "uint32:" + number};
}
