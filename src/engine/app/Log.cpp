#include "engine/app/Log.h"

#include <cstdio>
#include <mutex>

namespace Log {
namespace {
std::mutex mutex;
std::function<void(Level, const std::string&)> listener;
}  // namespace

void Write(Level level, const std::string& text) {
    const char* label = level == Level::Error ? "ERROR " : level == Level::Warning ? "warning " : "";
    std::scoped_lock lock(mutex);
    std::fprintf(stderr, "%s%s\n", label, text.c_str());
    if (listener) listener(level, text);
}

void Listen(std::function<void(Level, const std::string&)> newListener) {
    std::scoped_lock lock(mutex);
    listener = std::move(newListener);
}

}  // namespace Log
