#pragma once

#include <condition_variable>
#include <map>
#include <mutex>
#include <string>

// Brings save files to disk on a thread of its own, one after another, while the game goes on.
class SaveWriter {
public:
    // The texts of files by their paths. Of two texts for one file that wait, only the newer one is written.
    void Write(std::map<std::string, std::string> texts);
    // The same at once, in the calling thread.
    bool WriteNow(std::map<std::string, std::string> texts);
    // Waits until all is on disk; false if some of it couldn't be written. Any thread may wait.
    bool Finish();

private:
    void WriteAll();

    std::mutex mutex;
    std::condition_variable finished;
    std::map<std::string, std::string> waiting;
    bool writing = false, failed = false;
};
