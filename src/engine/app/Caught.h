#pragma once

#include "engine/app/Log.h"

namespace Log {

// Whoever wants to hear of each exception that was caught where the game goes on without what has failed.
inline std::function<void(const std::string&)> onCaught;

template <class... Args>
void Caught(fmt::format_string<Args...> text, Args&&... args) {
    const std::string told = fmt::format(text, std::forward<Args>(args)...);
    Write(Level::Error, told);
    if (onCaught) onCaught(told);
}

}  // namespace Log
