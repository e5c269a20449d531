#pragma once

#include <ctime>
#include <string>
#include <vector>

#include "platform/ReminderList.h"

// How the desktop is asked to remind the player. Each command is a program with its arguments, and goes through no
// shell: whatever a text says, it is only a text.
namespace ReminderCommands {

using Command = std::vector<std::string>;

// Lets the user's service manager start `program` with the list of reminders at that moment.
Command Timer(const std::string& program, const std::string& list, std::time_t moment);
// Shows a notification and prints its number. The first of them that works will do.
std::vector<Command> Notification(const ReminderList::Message& message);
// Takes one back that the player hasn't seen yet.
Command Withdrawal(const std::string& number);

}  // namespace ReminderCommands
