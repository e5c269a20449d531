#pragma once

#include <string>

#include "engine/routines/Task.h"

// Single messages to servers that answer with one, as time servers do. Any number may be under way at once.
namespace Udp {

// Looks up the host's name, sends the message and gives the first answer. Fails when the name is unknown, the network
// refuses, the time is over, or nobody wants the answer any more.
Task<std::string> Ask(std::string host, int port, std::string message, double timeout, CancelToken cancel = {});

}  // namespace Udp
