#pragma once

#include <fmt/format.h>

#include <functional>
#include <string>

// What the engine and the game have to tell their makers. Nothing here stops the game; in a test, an error that
// wasn't expected fails it.
namespace Log {

enum class Level { Info, Warning, Error };

void Write(Level level, const std::string& text);

template <class... Args>
void Info(fmt::format_string<Args...> text, Args&&... args) {
    Write(Level::Info, fmt::format(text, std::forward<Args>(args)...));
}
template <class... Args>
void Warning(fmt::format_string<Args...> text, Args&&... args) {
    Write(Level::Warning, fmt::format(text, std::forward<Args>(args)...));
}
template <class... Args>
void Error(fmt::format_string<Args...> text, Args&&... args) {
    Write(Level::Error, fmt::format(text, std::forward<Args>(args)...));
}

// Also hands every line to `listener`, which may be called from any thread; none stops that.
void Listen(std::function<void(Level, const std::string&)> listener);

}  // namespace Log
