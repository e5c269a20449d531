#pragma once

#include <fmt/format.h>

#include "engine/routines/Task.h"

// The same task, but it fails when that takes too long. The work itself goes on, and what comes of it is dropped.
template <class T>
Task<T> TimeoutAfter(Task<T> task, double seconds) {
    Task<> limit = Delay(seconds);
    if (co_await WhenAny(task, limit) == 1) {
        throw std::runtime_error(fmt::format("Task timed out after {} seconds", seconds));
    }
    co_return co_await task;
}
