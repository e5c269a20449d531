#pragma once

#include <optional>

#include "engine/app/Log.h"
#include "foundation/texts/Colorize.h"

// Tells the developers something, in colour if it is a text.
namespace D {

template <class T>
void Log(const T& message, ::Log::Level type, std::optional<Color> color = {}) {
    bool isText = std::is_convertible_v<const T&, std::string_view>;
    ::Log::Write(type, color && isText ? message % Colorize(*color) : ToText(message));
}
template <class T>
void Log(const T& message, std::optional<Color> color = {}) {
    Log(message, ::Log::Level::Info, color);
}
template <class T>
void LogWarning(const T& message, std::optional<Color> color = {}) {
    Log(message, ::Log::Level::Warning, color);
}
template <class T>
void LogError(const T& message, std::optional<Color> color = {}) {
    Log(message, ::Log::Level::Error, color);
}
template <class T>
void LogGreen(const T& message) {
    Log(message, Color{0, 1, 0});
}

}  // namespace D
