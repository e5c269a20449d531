#include "core/SaveWriter.h"

#include "core/SaveDisk.h"
#include "engine/routines/Task.h"

void SaveWriter::Write(std::map<std::string, std::string> texts) {
    std::scoped_lock lock(mutex);
    for (auto& [path, text] : texts) waiting[path] = std::move(text);
    if (writing) return;
    writing = true;
    RunInBackground([this] { WriteAll(); });
}

bool SaveWriter::WriteNow(std::map<std::string, std::string> texts) {
    Finish();
    {
        std::scoped_lock lock(mutex);
        waiting = std::move(texts);
        writing = true;
    }
    WriteAll();
    return Finish();
}

bool SaveWriter::Finish() {
    std::unique_lock lock(mutex);
    finished.wait(lock, [this] { return !writing; });
    return !std::exchange(failed, false);
}

void SaveWriter::WriteAll() {
    std::unique_lock lock(mutex);
    while (!waiting.empty()) {
        auto next = waiting.extract(waiting.begin());
        lock.unlock();
        bool written = SaveDisk::Write(next.key(), next.mapped());
        lock.lock();
        failed = failed || !written;
    }
    writing = false;
    finished.notify_all();
}
